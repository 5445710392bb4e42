using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Materials of every clan, what cards cost in them, and what they give back.</summary>
public static class Crafting
{
    /// <summary>Everybody's paper: the one material without a clan.</summary>
    private const long Scrap = 200000000;
    /// <summary>The clan without lands: its cards can't be made, and every clan's special prints are made on its paper.</summary>
    private const long Wanderers = 71;
    private const int Most = 9999;

    private static readonly string[] Names = ["", "", "paper", "foil", "gold"];
    /// <summary>By rarity: scraps, and pieces of the clan's own.</summary>
    private static readonly (int Scraps, int Own)[] Prices = [(0, 0), (20, 0), (40, 4), (80, 4), (160, 4)];

    public static void Add(Rows rows)
    {
        var clans = rows.Of<ClanDataRecord>().ToArray();
        Material(rows, Scrap, "Paper scrap", "Every card begins as one.", 1, 0, 0);
        foreach (var clan in clans)
        {
            var name = clan.Id == Wanderers ? "Moon" : (rows.Of<ClanRecord>().FirstOrDefault(c => c.Id == clan.Id)?.ja ?? "").Split(' ')[^2];
            var about = clan.Id == Wanderers ? "For special prints of every Fold." : "For rare cards.";
            for (var rarity = 2; rarity <= 4; rarity++)
                Material(rows, Own(clan.Id, rarity), $"{name} {Names[rarity]}", about, rarity, clan.Id, (int)clan.NationId);
            for (var rarity = 1; rarity <= 4; rarity++)
                foreach (var special in new[] { false, true }) Price(rows, clan.Id, rarity, special);
        }
    }

    private static long Own(long clan, int rarity) => Scrap + rarity * 1000 + (clan == Wanderers ? 0 : clan * 10000);

    private static void Material(Rows rows, long id, string name, string about, int rarity, long clan, int nation)
    {
        var key = $"MATERIAL_{id}_NAMEID";
        rows.Add(new TextRecord { Id = key, ja = name }, Place.Program);
        rows.Add(new TextRecord { Id = $"ITEM_DESC_{id}", ja = about }, Place.Program);
        rows.Add(new MaterialRecord
        {
            Id = id,
            Type = (int)ItemType.Material,
            NameId = key,
            DescId = $"ITEM_DESC_{id}",
            Rarity = (byte)rarity,
            MaxPossession = Most,
            StartDate = Place.Always,
            EndDate = Place.Forever,
            ClanId = clan,
            NationId = nation,
        }, Place.Program);
    }

    /// <summary>A special print costs twice as much, plus a sheet of moon paper; a quarter comes back.</summary>
    private static void Price(Rows rows, long clan, int rarity, bool special)
    {
        var (scraps, own) = Prices[rarity];
        var id = clan * 100 + rarity * 10 + (special ? 1 : 0);
        var craft = new CraftRecord { Id = id, ClanId = (byte)clan, SpCard = special, Rarity = (byte)rarity, ItemId1 = Scrap };
        craft.Count1 = special ? scraps * 2 : scraps;
        var back = new MaterializeRecord { Id = id, Clan = (byte)clan, Sp = special, Rarity = (byte)rarity, ItemId1 = Scrap, Count1 = craft.Count1 / 4 };
        if (own > 0)
        {
            (craft.ItemId2, craft.Count2) = (Own(clan, rarity), special ? own * 2 : own);
            (back.ItemId2, back.Count2) = (craft.ItemId2, craft.Count2 / 4);
        }

        var sheet = special ? (Own(Wanderers, Math.Max(rarity, 2)), 1) : (0, 0);
        // Slots are filled from the front.
        if (own > 0) (craft.ItemId3, craft.Count3) = sheet;
        else (craft.ItemId2, craft.Count2) = sheet;
        if (clan != Wanderers) rows.Add(craft, Place.Program);
        rows.Add(back, Place.Program);
    }
}
