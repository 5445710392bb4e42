namespace Client.DataModel.Tables;

/// <summary>An event's banner in the exchange.</summary>
public sealed class ExchangeBannerRecord : MasterRecord<int>
{
    public long EventId;
    public string Banner = "";
}

public sealed class ExchangeBannerTable : MasterTable<int, ExchangeBannerRecord>;
