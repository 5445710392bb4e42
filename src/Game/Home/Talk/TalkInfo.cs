namespace Client.Scenes.Menus;

/// <summary>One line of a talk.</summary>
public sealed class TalkInfo
{
    public long SpeakerId { get; set; } = -1;
    public string Text { get; set; } = "";
    /// <summary>A motion's name; empty for none.</summary>
    public string Action { get; set; } = "";
    /// <summary>A cue of the speaker's sheet; empty for none.</summary>
    public string Voice { get; set; } = "";
    /// <summary>The balloon closes with the line.</summary>
    public bool HideBalloon { get; set; } = true;
    /// <summary>The balloon has a button for an answer.</summary>
    public bool DisplayButton { get; set; }
}

/// <summary>Characters who stand together and wait for their conversation.</summary>
public sealed class GroupInfo
{
    public long TalkId { get; init; }
    public List<Speaker> Speakers { get; init; } = [];
    /// <summary>The icon that starts the conversation; null when they begin by themselves.</summary>
    public SceneObject? Icon { get; init; }
    public Vector3 IconWorldPos { get; init; }
    public bool MoveCamera { get; init; }
    /// <summary>The group's conversation is running.</summary>
    public bool Selected { get; set; }
}
