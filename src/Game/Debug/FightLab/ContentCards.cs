using Client.DataModel.Tables;
using Plinth.AssetBundles;

namespace Sixfold.Game.FightLab;

/// <summary>The game's own cards by grade, one after the other, so that a position shows many of them.</summary>
public sealed class ContentCards
{
    /// <summary>The cards of positions by grade. They never change: scripts know what they will find, whatever cards are added to the game.</summary>
    private static readonly string[][] Dealt =
    [
        ["Wick", "One Last Match"],
        [
            "Spark Runner", "Gutter Newt", "Moth Page", "Awning Cat", "Firefly With Spare Light", "Kettle That Will Not Be Hurried", "Monkey in the Back Row",
            "Pilot Ray", "Lost-and-Found Crab", "Inkwell Octopus", "Skipping Koi", "Seahorse With a Suitcase", "Starfish Takes Five",
            "Hermit With Two Addresses",
        ],
        ["Lantern Warden", "Beacon Fox", "Kite Lancer", "Chimney Crow", "Twice-Lit Fox", "Goat on the Top Stair", "Snuffer, Retired", "Return-Ticket Turtle"],
        [
            "Lantern of the Top Street", "Morning Herald", "Crowned Ember", "Moth of a Thousand Windows", "Last Lamp Standing", "Cat Who Needs Nobody",
            "Lion at Everybody's Door",
        ],
    ];
    private static readonly string[] Sentinels = ["Hush Lantern", "Breakwater Turtle", "Hedgehog, Rolled Up"];

    private readonly Dictionary<string, UnitRecord> _cards;
    private readonly Dictionary<string[], int> _given = [];

    public ContentCards()
    {
        var drawn = (GameData.UnitTable?.Records ?? []).Where(unit => AssetBundleManager.ContainsInCatalog(GameData.UnitIdToCardAssetBundleName(unit.Id)));
        _cards = drawn.DistinctBy(unit => unit.Name).ToDictionary(unit => unit.Name);
    }

    public IEnumerable<UnitRecord> All => _cards.Values;

    public UnitRecord this[string name] => _cards.GetValueOrDefault(name) ?? throw new InvalidDataException($"there is no card '{name}'");

    /// <summary>Like <see cref="LabCards.Id"/>: kind 2 is a sentinel, where there is one.</summary>
    public UnitRecord Next(int grade, int kind)
    {
        var names = grade == 1 && kind == 2 ? Sentinels : Dealt[grade];
        var turn = _given[names] = _given.GetValueOrDefault(names) + 1;
        var name = names[(turn - 1) % names.Length];
        return _cards.GetValueOrDefault(name) ?? throw new InvalidDataException($"there is no card '{name}' any more: ContentCards needs another one");
    }
}
