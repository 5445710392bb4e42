namespace Client.DataModel.Tables;

/// <summary>A motion of a character's layered model.</summary>
public sealed class Puppet2DMotionRecord : MasterRecord<string>
{
    [Ref("CharacterSkin")] public long CharacterSkinId;
    public string CharacterName = "";
    public string ScriptName = "";
    public string StateName = "";
    public int MotionId;
    public int BodyPattern;
}

public sealed class Puppet2DMotionTable : MasterTable<string, Puppet2DMotionRecord>;
