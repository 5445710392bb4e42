/*
 * Items add no columns to those inherited from OwnedRecord.
 */
namespace Client.DataModel.Tables;

/// <summary>A general item.</summary>
public sealed class ItemRecord : OwnedRecord;

public sealed class ItemTable : MasterTable<long, ItemRecord>;
