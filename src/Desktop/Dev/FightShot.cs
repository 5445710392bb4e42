using Client.DataModel;
using Client.Scenes.BootUp;
using Client.Scenes.Fight;
using Plinth.Foundation;
using Sixfold.Engine;
using Sixfold.Game.FightLab;

namespace Sixfold.Desktop;

[Command("fight shot", "FILE [--time S] [--seed N] [--decks A,B] [--film S] [--last] [--scale K]: "
    + "draws a fight of the computer against itself, S seconds after its start; "
    + "--film shows on one sheet how it continues, or without --time the first blow at the lead as players see it, "
    + "or with --last how the last light goes out, up to the word at the end")]
public static class FightShot
{
    private const string Decks = "1100,1101";
    private const int LongestFight = 60 * 60 * 20;

    public static int Run(Options o)
    {
        using var studio = new Studio(o);
        SceneBootUp.FirstScene = "Lobby";
        if (!studio.Load("BootUp") || !studio.Until("the game", () => Director.BootUpFinished && World.Get("Lobby").Valid)) return 1;
        var settings = LabFight.Settings((uint)o.Int("seed", 1));
        foreach (var (player, deck) in settings.Players.Zip(LabDecks.Read(o["decks"] ?? Decks))) player.Setup(deck, overrideUserName: false);
        // This side is an automatic player, so its hand is shown.
        (settings.FightType, settings.AutoMode, settings.P1!.IsCpu, settings.P2!.SleeveId, settings.P2.BgId) =
            (FightType.Debug, 1, false, 610100021, 600100021);
        ModelFight.SetSettingData(settings);
        if (!studio.Load("Fight") || !studio.Until("the board", () => World.Find<LayerMain>() != null)) return 1;
        var step = o.Float("film", 0);
        if (step > 0 && o["time"] == null) return o.Has("last") ? FilmEnd(studio, step, o.Word(0)) : FilmBlow(studio, step, o.Word(0));
        studio.Wait(o.Float("time", 10));
        if (step > 0) studio.Film(step, HasEnded, o.Word(0));
        else studio.Save(o.Word(0));
        return 0;
    }

    /// <summary>From the attacker's first move until its target's total has fallen.</summary>
    private static int FilmBlow(Studio studio, float step, string file)
    {
        var fight = World.Find<SceneFight>()!.Model!;
        if (!studio.Until("a blow", () => fight.LastBlow != null)) return 1;
        fight.Context.SetAutoSpeed(1);
        studio.Film(step, () => fight.LastBlow!.Defence.ExistsDamage, file);
        return 0;
    }

    private static int FilmEnd(Studio studio, float step, string file)
    {
        var fight = World.Find<SceneFight>()!.Model!.Context;
        if (!studio.Until("the last damage", () => fight.HasJudged || fight.Players.Any(player => player.Damage >= player.MaxDamage), LongestFight)) return 1;
        studio.Film(step, HasEnded, file);
        return 0;
    }

    /// <summary>The end screen has shown everything.</summary>
    private static bool HasEnded() =>
        World.Find<SceneFight>() == null || World.Find<LayerEnd>() is { } end && end.TapToNext?.Object.Active == true
            && (end.WinLayer?.Object.Active == true || end.LoseLayer?.Object.Active == true);
}
