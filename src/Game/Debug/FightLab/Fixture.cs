using Client.DataModel.Tables;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>
/// A position in one line: <c>P1 S=3 R1=2* hand=1,1h dmg=1,1/ lib=2,2 | P2 S=3</c>. A card is its grade, then <c>c d s h</c> for a trigger
/// or <c>x</c> for a sentinel, then <c>*</c> rested, <c>/</c> face down or <c>@</c> for the card under test. Ids count up as written.
/// P1 moves first and is in its main phase, unless <c>phase=</c> and <c>turn=</c> in front say otherwise.
/// </summary>
public sealed partial class Fixture
{
    private static readonly Dictionary<string, (FightPhase Phase, TurnProgressId Progress)> Phases = new()
    {
        ["stand"] = (FightPhase.Stand, TurnProgressId.StandPhase_Main),
        ["draw"] = (FightPhase.Draw, TurnProgressId.DrawPhase_Main),
        ["ride"] = (FightPhase.Ride, TurnProgressId.RidePhase_Playable),
        ["main"] = (FightPhase.Main, TurnProgressId.MainPhase_Playable),
        ["battle"] = (FightPhase.Battle, TurnProgressId.BattlePhase_Playable),
        ["end"] = (FightPhase.End, TurnProgressId.EndPhase_Main),
    };

    private static readonly Dictionary<string, Action<PlayerContext, UnitContext, bool>> Places = new()
    {
        ["S"] = On(CircleId.S),
        ["R1"] = On(CircleId.R1),
        ["R2"] = On(CircleId.R2),
        ["R3"] = On(CircleId.R3),
        ["R4"] = On(CircleId.R4),
        ["R5"] = On(CircleId.R5),
        ["hand"] = (player, unit, _) => player.AddHandUnit(unit),
        ["soul"] = (player, unit, _) => player.AddSoulUnit(unit),
        ["drop"] = (player, unit, _) => player.DropUnit(unit),
        ["bind"] = (player, unit, faceDown) => player.BindUnit(unit, player.SpearheadUnit, faceDown, 0),
        ["lib"] = (player, unit, _) => player.ReturnUnitToLibrary(unit, toBottom: true),
        ["dmg"] = (player, unit, faceDown) =>
        {
            unit.SetAsCost(faceDown);
            player.SetDamageUnitAt(player.Damage, unit);
            player.IncDamage();
        },
    };

    private readonly string _text;
    private readonly FightContext _fight;
    private readonly Func<int, int, UnitRecord> _cards;
    private readonly Func<UnitRecord, UnitRecord>? _tested;
    private readonly HashSet<PlayerContext> _withLibrary = [];

    private Fixture(FightContext fight, string text, Func<int, int, UnitRecord> cards, Func<UnitRecord, UnitRecord>? tested) =>
        (_fight, _text, _cards, _tested) = (fight, text, cards, tested);

    /// <summary>Throws with what was expected, and where.</summary>
    /// <param name="stage">From <see cref="LabFight.Begin"/>.</param>
    /// <param name="text">The position.</param>
    /// <param name="tested">Replaces the lab's card where the position has an @.</param>
    public static LabFight Read(Stage stage, string text, Func<UnitRecord, UnitRecord>? tested = null)
    {
        var lab = new LabFight(stage, Empty());
        new Fixture(lab.Fight, text, (grade, kind) => GameData.UnitTable![LabCards.Id(grade, kind)]!, tested).ReadAll();
        return lab;
    }

    /// <summary>Sets up a position on the board of a fight that was begun with <see cref="Empty"/>.</summary>
    /// <param name="fight">The fight.</param>
    /// <param name="text">The position.</param>
    /// <param name="cards">Finds a card by grade and kind.</param>
    /// <param name="tested">Replaces the card where the position has an @.</param>
    public static void Place(FightContext fight, string text, Func<int, int, UnitRecord> cards, Func<UnitRecord, UnitRecord>? tested = null) =>
        new Fixture(fight, text, cards, tested).ReadAll();

    /// <summary>Two sides without decks.</summary>
    public static SettingData Empty()
    {
        var settings = LabFight.Settings(deck1: [], deck2: []);
        foreach (var player in settings.Players) player.ShouldShuffle = false;
        return settings;
    }

    private void ReadAll()
    {
        PlayerContext? player = null;
        SetPhase("main", 0);
        for (int at = 0, end; at < _text.Length; at = end + 1)
        {
            end = _text.IndexOf(' ', at);
            if (end < 0) end = _text.Length;
            var word = _text[at..end];
            if (word is "" or "|") continue;
            if (word is "P1" or "P2") player = _fight.Players[word[1] - '1'];
            else if (word.IndexOf('=') is > 0 and var sign) Set(player, word[..sign], word[(sign + 1)..], at, at + sign + 1);
            else throw Fault(at, "'P1', 'P2', '|' or PLACE=CARDS");
        }

        foreach (var side in _fight.Players)
        {
            if (!_withLibrary.Contains(side)) AddLibrary(side);
            side.SyncFieldObjects();
        }
    }

    private void AddLibrary(PlayerContext side)
    {
        for (var i = 0; i < 10; i++) side.ReturnUnitToLibrary(NewUnit(side, _cards(1, 0), 0), toBottom: true);
    }

    private void Set(PlayerContext? player, string key, string value, int at, int valueAt)
    {
        if (player == null)
        {
            if (key == "phase") SetPhase(value, valueAt);
            else if (key == "turn" && int.TryParse(value, out var turn) && turn > 0) while (_fight.TurnCount < turn) _fight.GoNextTurn();
            else throw Fault(at, "'phase=NAME' or 'turn=NUMBER' in front of 'P1'");
            return;
        }

        if (!Places.TryGetValue(key, out var place)) throw Fault(at, "one of " + string.Join(' ', Places.Keys));
        if (key == "lib") _withLibrary.Add(player);
        foreach (var card in value.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            AddCard(player, place, card, valueAt);
            valueAt += card.Length + 1;
        }
    }

    private void AddCard(PlayerContext player, Action<PlayerContext, UnitContext, bool> place, string card, int at)
    {
        if (card[0] is < '0' or > '3') throw Fault(at, "a grade from 0 to 3");
        var marks = card[1..];
        if (marks.FirstOrDefault(mark => !"cdshx*/@".Contains(mark)) is var unknown and not '\0')
            throw Fault(at + card.IndexOf(unknown), "one of c d s h x * / @ after the grade");
        var trigger = marks.Select(mark => "cdsh".IndexOf(mark) + 1).DefaultIfEmpty().Max();
        var record = _cards(card[0] - '0', marks.Contains('x') ? 2 : 0);
        var unit = NewUnit(player, marks.Contains('@') && _tested != null ? _tested(record) : record, (byte)trigger);
        place(player, unit, marks.Contains('/'));
        unit.SetResting(marks.Contains('*'));
    }

    private static UnitContext NewUnit(PlayerContext player, UnitRecord card, byte trigger)
    {
        var unit = new UnitContext();
        unit.Setup(player, card, trigger, needsNewUniqueId: true);
        player.AddUnit(unit);
        return unit;
    }

    private void SetPhase(string name, int at)
    {
        if (!Phases.TryGetValue(name, out var phase)) throw Fault(at, "one of " + string.Join(' ', Phases.Keys));
        _fight.SetFightPhase(phase.Phase);
        _fight.SetTurnProgress(phase.Progress);
    }

    private static Action<PlayerContext, UnitContext, bool> On(CircleId circle) => (player, unit, _) =>
    {
        player.SetUnitToCircle(circle, unit);
        if (circle != CircleId.S) player.ReorderFieldOrder(unit);
    };

    private FormatException Fault(int at, string expected) => new($"column {at + 1}: expected {expected}, found '{_text[at..].Split(' ')[0]}'");
}
