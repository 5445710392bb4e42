namespace Client.Scenes.Menus;

/// <summary>Characters who stand together in the room, with an icon above them that starts their conversation.</summary>
public sealed partial class TalkManager
{
    private const int Touched = 1, WithIcon = 2;
    /// <summary>How high above their heads icons and balloons float.</summary>
    private static readonly Vector3 OverHead = new(0, 1.3f, 0);

    /// <summary>The icons; their number limits how many groups can wait.</summary>
    [Scene] public List<SceneObject> GroupIcons = [];

    private readonly List<GroupInfo> _groups = [];

    public bool IsEnableAddGroup => _groups.Count < GroupIcons.Count;
    public int GroupInfoListCount => _groups.Count;

    /// <summary>Adds a group. False when its members have nothing to say, or too many groups are waiting already.</summary>
    /// <param name="speakerIds">All of them must be known.</param>
    /// <param name="auto">They begin by themselves; otherwise they wait for a tap on their icon.</param>
    public bool AddGroup(List<long> speakerIds, bool auto)
    {
        var type = auto ? Touched : WithIcon;
        if (!IsEnableAddGroup || _assembler?.Choice(speakerIds, type) is not (> 0 and var talk)) return false;
        var speakers = speakerIds.ConvertAll(id => _speakers[id]);
        var middle = speakers.Aggregate(Vector3.Zero, (sum, s) => sum + s.Transform.Position) / speakers.Count;
        foreach (var speaker in speakers) Gather(speaker, middle);
        _groups.Add(new()
        {
            TalkId = talk,
            Speakers = speakers,
            Icon = auto ? null : GroupIcons.Find(icon => !icon.Active),
            IconWorldPos = middle,
            MoveCamera = !auto,
        });
        TickGroups();
        return true;
    }

    public void RemoveGroup(long speakerId)
    {
        if (_groups.Find(g => g.Speakers.Exists(s => s.Id == speakerId)) is not { } group) return;
        Part(group);
        _groups.Remove(group);
    }

    public void RemoveGroup()
    {
        EndTalk();
        ClearGroups();
    }

    public void StartTalkFromIconClick(int index)
    {
        if (index >= GroupIcons.Count || _groups.Find(g => g.Icon == GroupIcons[index]) is not { } group) return;
        EndTalk();
        group.Speakers[0].SetStarter();
    }

    private void TickGroups()
    {
        foreach (var group in _groups)
        {
            if (group.Icon != null && !group.Selected)
            {
                group.Icon.Active = true;
                PutOver(group.Icon, group.IconWorldPos);
            }

            foreach (var speaker in group.Speakers) speaker.Tick();
        }
    }

    private void ClearGroups()
    {
        _groups.ForEach(Part);
        _groups.Clear();
    }

    private static void Part(GroupInfo group)
    {
        GameHelper.SetActive(group.Icon, false);
        foreach (var speaker in group.Speakers) speaker.SetEnd();
    }

    /// <summary>The speakers face a point in front of their middle, towards the player.</summary>
    private void Gather(Speaker speaker, Vector3 middle)
    {
        speaker.SetWaiting();
        if (MainCamera == null) return;
        var way = middle + Vector3.Normalize(MainCamera.Transform.Position - middle) - speaker.Transform.Position;
        speaker.Move(speaker.Transform.Rotation, Facing(way with { Y = 0 }));
    }

    /// <summary>Places an icon or a balloon above a spot in the room.</summary>
    private void PutOver(SceneObject o, Vector3 place)
    {
        if (MainCamera == null || UICamera == null) return;
        o.Transform.Position = UICamera.ToWorld(MainCamera.ToScreen(place + OverHead) with { Z = UICamera.ScreenDistance });
    }
}
