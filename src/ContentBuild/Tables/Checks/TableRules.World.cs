using System.Globalization;
using Client.DataModel.Tables;
using Sixfold.ContentBuild.Art;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

public sealed partial class TableRules
{
    private const int FirstClan = 11, LastClan = 71, NoNation = 7, Persons = 5;

    /// <summary>The columns that name what a player gets.</summary>
    private static readonly string[] Gifts = ["ItemId", "PrizeItemId", nameof(MyRoomShopRecord.FurnitureId), nameof(ShopTournamentRecord.FirstPlaceTitleId)];

    private void World()
    {
        var clans = All<ClanDataRecord>();
        var top = All<FightersGradeRecord>().Count;
        if (clans.Count == 0 || clans[0].Id != FirstClan || clans[^1].Id != LastClan)
            Missing($"the first clan is {FirstClan}, the last {LastClan}: many lists leave out the last row");
        Distinct(clans, c => c.Order, "Order");
        foreach (var clan in clans)
        {
            if (_data.Get<CharacterTable>()[clan.DefaultCharacterId]?.ClanId != clan.Id)
                Wrong(clan, $"DefaultCharacterId {clan.DefaultCharacterId} is no character of clan {clan.Id}");
            if (clan.ReleaseFG > top) Wrong(clan, $"nobody reaches fighter grade {clan.ReleaseFG}: {top} is the last");
            Run(All<ClanLvRecord>().Where(l => l.ClanId == clan.Id), l => l.Level, 1, $"levels of clan {clan.Id}");
            if (All<ClanLvRecord>().All(l => l.ClanId != clan.Id)) Wrong(clan, $"clan {clan.Id} has no levels");
        }

        foreach (var screen in All<OpenScenesRecord>().Where(s => s.OpenFG > top))
            Wrong(screen, $"nobody reaches fighter grade {screen.OpenFG}: {top} is the last");
        Exactly(All<OpenScenesRecord>(), s => s.Id, 1, 31, "OpenScenes");
        Distinct(All<CharacterRecord>(), c => c.SkinId, "the skin");
        if (All<NationRecord>().LastOrDefault()?.Id != NoNation || _data.Get<ClanDataTable>()[LastClan]?.NationId != NoNation)
            Missing($"the last nation is {NoNation}, that of clan {LastClan}: it stands in for unknown ones");
        if (All<HomeSkinRecord>().Select(s => s.IndividualId).Distinct().Count() < Persons)
            Missing($"home skins need {Persons} persons: the home shows four, and one more in another's place");
        foreach (var skin in All<HomeSkinRecord>().Where(skin => _data.Get<TextTable>()[$"HOMECHARACTER_DETAIL_{skin.Id}"] == null))
            Wrong(skin, $"nobody is told how to get it: content/texts lacks HOMECHARACTER_DETAIL_{skin.Id}");
        Clothes();
        Obtainable();
        if (All<NotificationRecord>().All(n => n.Trigger != "NOTIFICATION_STAMINA")) Missing("Notification needs a row NOTIFICATION_STAMINA");
        foreach (var kind in new[] { ItemType.GemPaid, ItemType.GemFree, ItemType.Coin, ItemType.Shp, ItemType.Stamina, ItemType.EventCoin })
            if (All<CurrencyRecord>().Count(c => c.ItemType == (int)kind) != 1) Missing($"there must be one currency {kind}");
        object[] unowned =
        [
            .. All<ItemRecord>().Where(i => i.MaxPossession <= 0), .. All<HomeSkinRecord>().Where(s => s.MaxPossession <= 0),
            .. All<MyRoomCharacterRecord>().Where(c => c.MaxPossession <= 0),
        ];
        foreach (var thing in unowned) Wrong(thing, "MaxPossession must be above 0");
    }

    /// <summary>Clothes drawn for a fighter are in no wardrobe until the tables know them.</summary>
    private void Clothes()
    {
        var drawn = new ArtBook(compiler.Content, [Path.Combine("art", "fighters.art")], []).Fighters.Values;
        foreach (var fighter in drawn.Where(f => _data.Get<CharacterSkinTable>()[f.Skin] == null))
        {
            var place = new Place(Path.Combine("content", fighter.Text.File), fighter.Text.Line);
            compiler.Rows.Wrong(place, $"nobody can wear {fighter.Name}: content/tables/world has no rows for {fighter.Skin}");
        }
    }

    /// <summary>Everything that players see behind a padlock must be obtainable somewhere.</summary>
    private void Obtainable()
    {
        var gifts = (from table in _data.Tables
                     from field in Gifts.Select(table.RecordType.GetField)
                     where field is { FieldType.IsArray: false }
                     from row in table.Rows.Cast<object>()
                     select Convert.ToInt64(field.GetValue(row), CultureInfo.InvariantCulture)).ToHashSet();
        // A clan brings its first fighter with it, and two more live in everybody's first room.
        gifts.UnionWith(All<ClanDataRecord>().Select(clan => _data.Get<CharacterTable>()[clan.DefaultCharacterId]?.SkinId ?? 0));
        gifts.UnionWith(All<DefaultMyRoomDataRecord>().Find(room => room.Id == 1)?.MyRoomCharacterId ?? []);
        gifts.UnionWith(All<OpenEmblemRecord>().Select(earned => earned.EmblemId));
        IEnumerable<MasterRecord<long>> things =
            [
                .. All<TitleNameRecord>(), .. All<SleeveRecord>(), .. All<FightBGRecord>(),
                .. All<FightSkinRecord>(), .. All<HomeSkinRecord>(), .. All<MyRoomCharacterRecord>(), .. All<EmblemRecord>(),
            ];
        foreach (var thing in things.Where(thing => !gifts.Contains(thing.Id))) Wrong(thing, "nobody can get this: no reward, offer or beginning gives it");
    }
}
