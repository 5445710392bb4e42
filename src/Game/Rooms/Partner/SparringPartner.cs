using Client.Scenes.BootUp;
using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Server.Common;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Partners;

/// <summary>
/// Plays as an invented player in a complete client without a window. It opens the same screens as a person and taps the same buttons;
/// only its cards are played by the computer. The service's orders say whom to meet: "3 search UUID", "4 table UUID ROOM", "0 rest", "end".
/// </summary>
public sealed class SparringPartner
{
    private const string OrderKey = "PartnerOrder";
    private const float AskSeconds = 0.25f;
    /// <summary>A person needs a moment to see what can be tapped.</summary>
    private const float TapSeconds = 0.8f;
    /// <summary>How long it waits at a table that everybody else has left.</summary>
    private const float AloneSeconds = 30;
    /// <summary>How long it plays on in a fight that everybody else has left.</summary>
    private const float LostSeconds = 300;

    /// <summary>What it taps, in this order, whenever it can.</summary>
    private static readonly string[] Buttons = ["Menus_Dialog_white/Button1", "Menus_Dialog_white/Button3", "FightReception_FriendFightTop/Ready"];

    private readonly Func<HeadlessHost> _newHost;
    private readonly Func<string, string?> _ask;
    private string _order = "0 rest";
    private bool _isDone = true, _isNew = true, _returns, _hasToldEnd;
    private float _sinceAsked = AskSeconds, _sinceTapped, _alone;
    private Vector2? _finger;
    private IEnumerator? _way;
    private SceneFight? _fight;

    /// <param name="newHost">Every opponent is met in a clean world on the same folder.</param>
    /// <param name="ask">Receives the progress of the current order; returns the order that holds now, or null while that is unknown.</param>
    public SparringPartner(Func<HeadlessHost> newHost, Func<string, string?> ask)
    {
        (_newHost, _ask) = (newHost, ask);
        Loop.Start(newHost());
    }

    /// <summary>Receives each turn's start with its fingerprint, and the fight's end.</summary>
    public Action<string>? Tell { get; init; }

    private static Plinth.Networking.CommManager? Rooms => Director.CommManager;
    private static bool HasCompany => Rooms?.PlayerCount > 1;

    private string Doing => _isDone ? "rest" : _returns || HasCompany || World.Active.Name == "Fight" ? "play" : "search";

    /// <summary>One frame of its life. False: it is no longer needed.</summary>
    public bool Frame()
    {
        _sinceAsked += Clock.RealDelta;
        if (_sinceAsked >= AskSeconds)
        {
            _sinceAsked = 0;
            var order = _ask($"{_order.Split(' ')[0]} {Doing}") ?? _order;
            if (order == "end") return false;
            if (order.Split(' ')[0] != _order.Split(' ')[0]) Begin(order);
        }

        if (!_isDone) Act();
        Loop.Frame();
        return true;
    }

    private void Begin(string order)
    {
        Log.Info($"Partner: {order.Split(' ')[1]}");
        Rooms?.Abort();
        (_order, _alone, _sinceTapped, _finger) = (order, 0, 0, null);
        Loop.Start(_newHost());
        var words = order.Split(' ');
        _isDone = words.Length < 3;
        _way = _isDone ? null : CoGo(words[2], words.ElementAtOrDefault(3));
    }

    /// <summary>Boots, logs in and enters the reception, or returns to the fight in which the program was killed.</summary>
    private IEnumerator CoGo(string uuid, string? table)
    {
        // Nothing of an invented player waits for their next opponent.
        if (GameData.Uuid != uuid) LocalPlayer.Forget();
        GameData.Uuid = uuid;
        // An interrupted fight may be of another opponent, long ago.
        var fight = _isNew && Prefs.GetText(OrderKey) == _order ? FightUtil.LoadSettings(SaveDataFormat.Encrypted) : null;
        (_isNew, _returns) = (false, fight != null);
        if (fight == null) FightUtil.DeleteFightDataFiles();
        SceneBootUp.NextScene = "FightReception";
        var boot = World.Load(SharedStateDelegates.BootUp);
        while (!boot.Done) yield return null;
        while (!GameData.IsLoggedIn || TransitionController.IsBusy) yield return null;
        if (fight != null)
        {
            (fight.Reboot, fight.SavedFilePath) =
                (true, GameData.GetFightContextDataPath(SaveDataFormat.Encrypted) is var saved && FileHelper.ExistsFileAt(saved) ? saved : "");
            ModelFight.SetSettingData(fight);
            TransitionController.LoadScene("Fight", 0, null, null);
            yield break;
        }

        GameData.SetIsEntry(true);
        if (table != null) GameData.SetJoinRoomName(table);
        TransitionController.LoadScene("FightReception", 0, null, new(new RetryFightParcel(
            table != null ? FightType.Friend : FightType.Rank, gv.Instance!.UserDeckList![0].DeckId, isChangeDeck: false)));
    }

    private void Act()
    {
        if (_way != null)
        {
            if (!_way.MoveNext()) _way = null;
            return;
        }

        if (World.Active.Name == "Fight") _returns = false;
        if (World.Find<SceneFight>() is var fight && fight != null) Play(fight);
        _alone = HasCompany ? 0 : _alone + Clock.RealDelta;
        // Being back home means that nothing came of it.
        if (_alone > (World.Active.Name == "Fight" ? LostSeconds : AloneSeconds) || World.Active.Name is "Home" or "Title") _isDone = true;
        Tap(fight != null && fight.Context.Finished);
    }

    /// <summary>The computer plays its side. In a fight taken over from the opponent's client that side would wait for a person.</summary>
    private void Play(SceneFight fight)
    {
        if (!fight.Context.P1.IsCpu) fight.Context.P1.SetCpuOperation(true);
        if (fight != _fight)
        {
            _fight = fight;
            _hasToldEnd = false;
            // Not before: until now, a saved fight would have been another order's.
            Prefs.Set(OrderKey, _order);
            fight.TurnBegan += turn => Tell?.Invoke("turn " + turn);
        }

        if (fight.Context.HasJudged && !_hasToldEnd)
        {
            _hasToldEnd = true;
            Tell?.Invoke($"end {fight.Context.Judgement}");
        }

        // Friends meet again at their table. Nobody reads a ranked fight's result here.
        if (!fight.Context.IsFriendFight) fight.Left ??= _ => End();
    }

    private void End()
    {
        FightUtil.DeleteFightDataFiles();
        _isDone = true;
    }

    private void Tap(bool anywhere)
    {
        if (_finger is { } held)
        {
            Input.Feed(new(0, TouchPhase.Ended, held));
            _finger = null;
            return;
        }

        _sinceTapped += Clock.RealDelta;
        if (_sinceTapped < TapSeconds) return;
        _sinceTapped = 0;
        _finger = anywhere
            ? new(Screen.Width / 2f, Screen.Height / 2f)
            : Buttons.Select(ScriptTarget.Find)
                .Where(one => one != null && one.Showing && one.Get<Button>()?.Usable == true)
                .Select(one => ScriptTarget.FreeMiddle(one!))
                .FirstOrDefault(place => place != null);
        if (_finger is { } place) Input.Feed(new(0, TouchPhase.Began, place));
    }
}
