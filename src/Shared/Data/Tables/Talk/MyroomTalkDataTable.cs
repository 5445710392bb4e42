namespace Client.DataModel.Tables;

/// <summary>A line of a conversation in the room.</summary>
[Ref("MyroomTalkText")]
public sealed class MyroomTalkDataRecord : MasterRecord<long>
{
    [Group("CharacterTalkMyRoom.Id")] public long TalkEventGroupId;
    public long TalkCharacter;
    public string CueName = "";
    public string TextName = "";
}

public sealed class MyroomTalkDataTable : MasterTable<long, MyroomTalkDataRecord>;
