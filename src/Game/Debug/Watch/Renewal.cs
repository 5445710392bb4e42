using System.Reflection.Metadata;
using Client.DataModel.Tables;
using Client.Scenes.Menus;
using Plinth.AssetBundles;
using Sixfold.Game.Debug.Watch;

[assembly: MetadataUpdateHandler(typeof(Renewal))]

namespace Sixfold.Game.Debug.Watch;

/// <summary>
/// For <c>./dev watch</c>: whatever is saved while the game runs is shown at once. Repacked content replaces the old; then the
/// top screen reopens, or the scene if no screen is open. A fight goes on: there only code changes at once, everything else with the next fight.
/// </summary>
public static class Renewal
{
    private static readonly string[] Tables = ["required/clienttables", "ability/clienttables"];

    /// <summary>The cards of all tables loaded since the start.</summary>
    private static readonly List<UnitRecord> Cards = [];

    /// <summary>Developers want to see what they have saved, not how its screen comes in: the opening animation runs this many times as fast.</summary>
    private const float Haste = 20, ComesIn = 1;

    private static DateTime _packed = Packed;
    private static volatile bool _compiled;
    private static bool _reopens;

    /// <summary>The packer writes this file last.</summary>
    private static DateTime Packed => File.GetLastWriteTimeUtc(Path.Combine(Home.Content, "built"));

    /// <summary>Looks for changes between two frames.</summary>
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

    /// <summary>.NET calls it by name, on a separate thread, when it has changed classes.</summary>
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

    /// <summary>Screens keep the card objects that they were opened with: these get the current values.</summary>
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
        // Several screens may share one file: reopening the first one reopens them all.
        while (screen.PrevLayer != null && screen.PrevLayer.Object.Scene == screen.Object.Scene) screen = screen.PrevLayer;
        if (screen == place) TransitionController.LoadAgain();
        else MenuStateDelegates.Reopen(screen);
    }
}
