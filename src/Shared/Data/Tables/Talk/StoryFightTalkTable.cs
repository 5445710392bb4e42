namespace Client.DataModel.Tables;

/// <summary>When a story fight is interrupted by a talk. The search counts ids from 1.</summary>
public sealed class StoryFightTalkRecord : MasterRecord<long>
{
    public long StoryId;
    public int CharId;
    public string CheckSkinNo = "";
    public bool OnlySkin;
    public int StoryCount;
    public string StartPhase = "";
    public string Target = "";
    public long Turn;
    public string TypeTarget = "";
    public int Flag;
    public int Damage;
    public string Type = "";
    public long Arg00;
    public long Arg01;
    public string Skill = "";
}

public sealed class StoryFightTalkTable : MasterTable<long, StoryFightTalkRecord>;
