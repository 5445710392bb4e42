namespace Sixfold.LocalServer;

/// <summary>What the player owns. Only <see cref="Pay"/> and <see cref="Give"/> change it, and the answer lists exactly these changes.</summary>
internal sealed partial class Call
{
    private static readonly Dictionary<ItemType, ErrorCode> Lacking = new()
    {
        [ItemType.GemPaid] = ErrorCode.Not_Enough_Gem,
        [ItemType.GemFree] = ErrorCode.Not_Enough_Gem,
        [ItemType.Coin] = ErrorCode.Not_Enough_Coin,
        [ItemType.Stamina] = ErrorCode.Not_Enough_Stamina,
        [ItemType.Material] = ErrorCode.Not_Enough_Material,
        [ItemType.Pack] = ErrorCode.Not_Enough_Pack,
        [ItemType.Card] = ErrorCode.Not_Enough_Card,
        [ItemType.SpCard] = ErrorCode.Not_Enough_Card,
    };

    /// <summary>What this call has given and taken, in order.</summary>
    public List<ItemTradeRow> Booked { get; } = [];

    public long Owned(long id) => store.One<long>("SELECT count FROM owned WHERE account = @0 AND id = @1", Account, id);

    /// <summary>Whether the player has ever owned one.</summary>
    public bool EverOwned(long id) => store.One<long>("SELECT total FROM owned WHERE account = @0 AND id = @1", Account, id) > 0;

    /// <summary>Everything of these kinds, by id.</summary>
    public List<(long Id, long Count, long Total)> OwnedOf(params ItemType[] kinds) => [.. kinds.SelectMany(kind => store.All(
        "SELECT id, count, total FROM owned WHERE account = @0 AND kind = @1 AND count > 0 ORDER BY id",
        row => (row.GetInt64(0), row.GetInt64(1), row.GetInt64(2)), Account, (long)kind))];

    /// <summary>Takes a price, and refuses if the player can't pay it. Free gems are spent before bought ones.</summary>
    /// <param name="id">What is paid with.</param>
    /// <param name="count">The price.</param>
    /// <param name="times">How many are bought at that price.</param>
    public void Pay(long id, long count, long times = 1)
    {
        var price = Amount(count, times);
        if (price == 0) return;
        var kind = ItemKinds.Of(Master, id);
        if (kind == ItemType.Stamina)
        {
            PayStamina(price);
            return;
        }

        var rest = price - Owned(id);
        var other = kind == ItemType.GemFree ? Currency(ItemType.GemPaid) : 0;
        if (rest > 0 && (other == 0 || Owned(other) < rest)) throw Refuse(Missing(kind));
        Book(kind, id, -Math.Min(price, Owned(id)));
        if (rest > 0) Book(ItemType.GemPaid, other, -rest);
    }

    /// <summary>
    /// Gives as much as a player may hold, and returns how much that was.
    /// Cards beyond the fourth copy become their materials; anything else that doesn't fit comes by letter.
    /// </summary>
    public long Give(long id, long count = 1, long times = 1)
    {
        var wanted = Amount(count, times);
        var kind = ItemKinds.Of(Master, id);
        if (kind == ItemType.None) throw new InvalidOperationException($"{Name} gives {id}, which no table knows");
        if (kind == ItemType.Stamina)
        {
            GiveStamina(wanted);
            return wanted;
        }

        var fits = Math.Clamp(MostOf(kind, id) - Owned(id), 0, wanted);
        if (fits > 0) Book(kind, id, fits);
        if (kind is ItemType.Card or ItemType.SpCard && fits < wanted)
            foreach (var (material, pieces) in MaterialsOf(id)) Give(material, pieces, wanted - fits);
        else if (fits < wanted && MostOf(kind, id) > 1 && kind != ItemType.Shp) SendSurplus(id, wanted - fits, MostOf(kind, id));
        return fits;
    }

    /// <summary>Adds an empty trade if there is no other: clients believe some answers only if they contain one.</summary>
    public void BookSomething()
    {
        if (Booked.Count == 0) Booked.Add(new() { Type = (int)ItemType.GemFree, ObjectId = Currency(ItemType.GemFree), Count = 0 });
    }

    /// <summary>How many more of a thing the player may hold.</summary>
    public long Room(long id) => ItemKinds.Of(Master, id) is var kind && kind == ItemType.Stamina ? long.MaxValue : Math.Max(MostOf(kind, id) - Owned(id), 0);

    /// <summary>What a card gives back when it's dissolved.</summary>
    public IEnumerable<(long Id, int Count)> MaterialsOf(long card)
    {
        var unit = Master.Get<UnitTable>()[card];
        var row = unit == null
            ? null
            : Master.Get<MaterializeTable>().Records.Find(row => row.Clan == unit.ClanId && row.Rarity == unit.Rarity && row.Sp == unit.IsSp);
        return row == null ? [] : row.ItemId.Zip(row.Count).Where(piece => piece.First != 0 && piece.Second > 0);
    }

    /// <summary>The id of a currency.</summary>
    public long Currency(ItemType kind) => Master.Get<CurrencyTable>().Records.Find(row => row.ItemType == (int)kind)?.Id ?? 0;

    /// <summary>The most specific error for what is missing that the call's screens understand.</summary>
    private ErrorCode Missing(ItemType kind)
    {
        ErrorCode[] words = [Lacking.GetValueOrDefault(kind, ErrorCode.Not_Enough_Item), ErrorCode.Not_Enough_Item, ErrorCode.Not_Enough_Coin];
        return Array.Find(words, code => ApiRules.MayRefuse(name, code)) is var code and not 0 ? code : ErrorCode.Not_Enough_Item;
    }

    private static long Amount(long count, long times)
    {
        if (count < 0 || times < 0) throw new Refusal(ErrorCode.Invalid_Argument, "a negative amount");
        try { return checked(count * times); }
        catch (OverflowException) { throw new Refusal(ErrorCode.Invalid_Argument, "an amount beyond all numbers"); }
    }

    private long MostOf(ItemType kind, long id) => kind switch
    {
        ItemType.Card or ItemType.SpCard => PlayerLimits.Copies,
        ItemType.Material => Master.Get<MaterialTable>()[id]!.MaxPossession,
        ItemType.Item => Master.Get<ItemTable>()[id]!.MaxPossession,
        ItemType.Pack => Master.Get<PackTable>()[id]!.MaxPossession,
        ItemType.Furniture => Master.Get<FurnitureTable>()[id]!.MaxPossession,
        ItemType.HomeSkin => Master.Get<HomeSkinTable>()[id]!.MaxPossession,
        ItemType.MyRoomCharacter => Master.Get<MyRoomCharacterTable>()[id]!.MaxPossession,
        ItemType.GemPaid or ItemType.GemFree or ItemType.Coin or ItemType.Shp or ItemType.EventCoin => Master.Get<CurrencyTable>()[id]!.MaxPossession,
        _ => 1,
    };

    private void Book(ItemType kind, long id, long count)
    {
        if (count == 0) return;
        store.Run(
            "INSERT INTO owned VALUES (@0, @1, @2, @3, max(@3, 0)) ON CONFLICT DO UPDATE SET count = count + @3, total = total + max(@3, 0)",
            Account, id, (long)kind, count);
        Booked.Add(new() { Type = (int)kind, ObjectId = id, Count = count });
        if (count > 0 && kind is (ItemType.Card or ItemType.SpCard)) Api.Emblems.Look(this, id);
    }
}
