namespace Client.DataModel.Tables;

/// <summary>A card sleeve. The first row is everybody's default.</summary>
public sealed class SleeveRecord : OwnedRecord;

public sealed class SleeveTable : MasterTable<long, SleeveRecord>;
