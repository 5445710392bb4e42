namespace Client.DataModel.Tables;

/// <summary>How a great card enters when it is ridden: one part of each kind that the cut-in screen has.</summary>
public sealed class CardEntranceRecord : MasterRecord<long>
{
    public string Way = "";
    public string Light = "";
    public string Paper = "";
    [Asset(AssetKind.Cue, "fight")] public string Sound = "";
}

/// <summary>By ability group: all prints of a card share it.</summary>
public sealed class CardEntranceTable : MasterTable<long, CardEntranceRecord>;
