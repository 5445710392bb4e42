namespace Client.DataModel.Tables;

/// <summary>A present that a character of the room may give.</summary>
public sealed class MyRoomCharacterPresentItemRecord : MasterRecord<long>
{
    public int Type;
    [Reward] public long ItemId;
    public int Count;
    public int Weight;
}

public sealed class MyRoomCharacterPresentItemTable : MasterTable<long, MyRoomCharacterPresentItemRecord>;
