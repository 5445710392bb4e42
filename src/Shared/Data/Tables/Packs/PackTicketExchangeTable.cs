namespace Client.DataModel.Tables;

/// <summary>Tickets that become another ticket.</summary>
public sealed class PackTicketExchangeRecord : MasterRecord<long>
{
    [Ref("Pack")] public long PackTicketId;
    public long PrizeCount;
    [Ref("Pack")] public long RequiredItemId;
    public long RequiredCount;
}

public sealed class PackTicketExchangeTable : MasterTable<long, PackTicketExchangeRecord>;
