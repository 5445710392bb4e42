namespace Client.DataModel.Tables;

/// <summary>A pack ticket.</summary>
public sealed class PackRecord : OwnedRecord;

public sealed class PackTable : MasterTable<long, PackRecord>;
