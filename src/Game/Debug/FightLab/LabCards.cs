using Client.DataModel.Tables;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>A dozen cards without abilities, for fights that need no content: two ordinary ones and a sentinel for each grade.</summary>
public static class LabCards
{
    private static readonly int[] Powers = [5000, 7000, 9000, 11000];

    public static UnitRecord[] All { get; } = [.. Enumerable.Range(0, 12).Select(n => new UnitRecord
    {
        Id = Id(n / 3, n % 3),
        Name = $"Lab {n / 3}{"abx"[n % 3]}",
        Grade = (byte)(n / 3),
        Power = Powers[n / 3],
        IsSentinel = n % 3 == 2,
        Rarity = 1,
        ClanId = 1,
        RaceIds = [1, 0],
    })];

    /// <summary>One card of grade 0, then 13 each of the others; those of grade 3 are the triggers.</summary>
    public static SettingData.DeckItem[] Deck { get; } =
    [
        new(Id(0), 0),
        .. Enumerable.Repeat(new SettingData.DeckItem(Id(1), 0), 13),
        .. Enumerable.Repeat(new SettingData.DeckItem(Id(2), 0), 13),
        .. Enumerable.Range(0, 13).Select(n => new SettingData.DeckItem(Id(3), (byte)(n < 4 ? (int)TriggerId.Heal : 1 + n % 3))),
    ];

    /// <param name="grade">0 to 3.</param>
    /// <param name="kind">0 and 1 are ordinary cards, 2 is a sentinel.</param>
    public static long Id(int grade, int kind = 0) => 9_900_000_001 + (grade * 3 + kind) * 10_000;

    /// <summary>Makes these the cards of the game. Other tables that are already loaded stay.</summary>
    public static void Load()
    {
        var units = new UnitTable();
        units.Append(All);
        GameData.AddLocalDatabase(new DataAsset(units) { Name = units.PackedName });
        // A fight doesn't begin before the ability tables are there.
        var effects = new AbilityEffectTable();
        if (!GameData.ContainsLocalDatabase(effects.PackedName)) GameData.AddLocalDatabase(new DataAsset(effects) { Name = effects.PackedName });
    }
}
