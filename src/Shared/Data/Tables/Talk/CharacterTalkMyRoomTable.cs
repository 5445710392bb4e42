/*
 * Each row names the characters of a conversation, whose lines are MyroomTalkData rows grouped by
 * this row's Id.
 */
namespace Client.DataModel.Tables;

/// <summary>A conversation in the room.</summary>
public sealed class CharacterTalkMyRoomRecord : MasterRecord<long>
{
    public int Type;
    [Ref("Character")] public long[] Characters = new long[2];
}

public sealed class CharacterTalkMyRoomTable : MasterTable<long, CharacterTalkMyRoomRecord>;
