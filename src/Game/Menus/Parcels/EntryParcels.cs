namespace Client.Scenes.Parcels;

// These parcels lead to a list or an exchange, opened at one entry.
public sealed class FightBGDetailParcel(long id)
{
    public long FightBgId { get; } = id;
}

public sealed class HelpParcel(long id)
{
    public long DefaultOpenHelpTextId { get; } = id;
}

public sealed class InformationParcel(long id)
{
    public long DefaultShowInfoId { get; private set; } = id;
    public void SetDefaultShowInfoId(long id) => DefaultShowInfoId = id;
}

public sealed class ItemExchangeParcel(int id)
{
    public int DefaultCategoryId { get; private set; } = id;
    public void Setup(int id) => DefaultCategoryId = id;
}

public sealed class MenuListStoryAlbumParcel(long id = 0)
{
    public long EventId { get; } = id;
}
