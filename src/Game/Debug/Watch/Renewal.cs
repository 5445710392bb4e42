using System.Reflection.Metadata;
using Client.DataModel.Tables;
using Client.Scenes.Menus;
using Plinth.AssetBundles;
using Sixfold.Game.Debug.Watch;

[assembly: MetadataUpdateHandler(typeof(Renewal))]

namespace Sixfold.Game.Debug.Watch;

/// <summary>
/// For <c>./dev watch</c>: what is saved while the game runs is seen at once. Content that was packed again takes the place of the old one; then the
/// screen on top opens anew, or the place when none is open. A fight goes on: there only code changes at once, all else with the next fight.
/// </summary>
public static class Renewal
{
    private static readonly string[] Tables = ["required/clienttables", "ability/clienttables"];

    /// <summary>The cards of all tables that there have been since the start.</summary>
    private static readonly List<UnitRecord> Cards = [];

    /// <summary>A developer wants to see what he has saved, not how its screen comes in: that passes so many times as fast.</summary>
    private const float Haste = 20, ComesIn = 1;

    private static DateTime _packed = Packed;
    private static volatile bool _compiled;
    private static bool _reopens;

    /// <summary>The packer writes this file last.</summary>
    private static DateTime Packed => File.GetLastWriteTimeUtc(Path.Combine(Home.Content, "built"));

    /// <summary>Looks for something new between two frames.</summary>
    public static void Tick()
    {
        var place = Director.SceneFrames.LastOrDefault() as SceneMenuBase;
        if (TransitionController.IsBusy || AssetBundleManager.IsMoving || (place != null && MenuStateDelegates.IsOpening(place.TickLayer))) return;
        if (_reopens) Clock.After(null, ComesIn, static () => Clock.Scale = 1);
        _reopens = false;
        var packed = Packed;
        if (packed == _packed && !_compiled) return;
        if (packed != _packed) TakeContent();
        (_packed, _compiled) = (packed, false);
        if (place == null) return;
        Reopen(place);
        (_reopens, Clock.Scale) = (true, Haste);
    }

    /// <summary>.NET calls it by name, on a thread of its own, when it has changed classes.</summary>
    internal static void UpdateApplication(Type[]? types) => _compiled = true;

    private static void TakeContent()
    {
        Assets.Renew();
        AssetBundleManager.Renew();
        var known = Tables.Where((_, i) => i == 0 || GameData.ContainsLocalDatabase("abilityeffecttable")).ToArray();
        Cards.AddRange(GameData.UnitTable?.Records ?? []);
        GameData.SetLocalDatabase([.. known.SelectMany(Read)]);
        Cards.ForEach(Rewrite);
    }

    /// <summary>Screens hold the cards that they were opened with: these say what their files say now.</summary>
    private static void Rewrite(UnitRecord card)
    {
        if (GameData.UnitTable?[card.Id] is not { } now) return;
        foreach (var field in typeof(UnitRecord).GetFields()) field.SetValue(card, field.GetValue(now));
    }

    private static EngineObject[] Read(string bundle)
    {
        var file = Bundle.Open(Assets.PathOf(bundle));
        var tables = file.LoadAll(typeof(EngineObject));
        file.Close(false);
        return tables;
    }

    private static void Reopen(SceneMenuBase place)
    {
        var screen = place.TickLayer;
        // Several screens may lie in one file: that of the first one holds them all.
        while (screen.PrevLayer != null && screen.PrevLayer.Object.Scene == screen.Object.Scene) screen = screen.PrevLayer;
        if (screen == place) TransitionController.LoadAgain();
        else MenuStateDelegates.Reopen(screen);
    }
}
