using System.Reflection;
using Client.Scenes.BootUp;
using Client.Scenes.Menus;
using Plinth.AssetBundles;

namespace Sixfold.Game.Debug.MadeUp;

/// <summary>Take a script to any scene or screen with one line: these words boot the game and log in by themselves.</summary>
internal static class MadeUpWords
{
    private const int Patience = 3600, Calm = 20;

    /// <summary>The layer from which the last screen was opened.</summary>
    private static readonly PerWorld<SceneLayerBase?> From = new(() => null);

    [ScriptWord("go", "SCENE [\"PARCEL\"]: boots and logs in if need be; a made-up parcel is named \"SCENE PARCEL\"")]
    public static IEnumerator Go(ScriptPlayer p, ScriptLine line)
    {
        var name = string.Join(' ', line.Args);
        return name.Contains(' ') ? GoTo(name.Split(' ')[0], MadeUps.Parcel(name)) : GoTo(line.Arg(0), null);
    }

    [ScriptWord("screen", "NAME [SCENE]: opens a made-up screen, over the sample scene or the one that has its model; any other screen gets only the model")]
    public static IEnumerator Screen(ScriptPlayer p, ScriptLine line)
    {
        var (name, scene) = (line.Arg(0), line.Args.Length > 1 ? line.Args[1] : MadeUps.SceneOf(line.Arg(0)));
        if (World.Active.Name != scene) yield return GoTo(scene, null);
        yield return CloseLast();
        var from = From.Value = Frame!.TickLayer;
        Model!.ResultDialog.ResetResult();
        try { MadeUps.Open(name, from, Model!); }
        catch (TargetInvocationException e) { throw new ScriptFailure(e.InnerException!.ToString()); }
        yield return Until($"'{name}'", () => IsCalm);
    }

    [ScriptWord("result", "BUTTON [SELECT] [\"TEXT\"]: waits until the made-up screen has closed, and checks its answer")]
    public static IEnumerator Result(ScriptPlayer p, ScriptLine line)
    {
        yield return Until("the end of the screen", () => From.Value?.NextLayer == null && IsCalm);
        var answer = Model!.ResultDialog;
        string[] said = [$"{answer.ResultDialogButtonId}", $"{answer.ResultDialogSelectId}", answer.ResultInputDialogText];
        if (!line.Args.SequenceEqual(said.Take(line.Args.Length))) throw new ScriptFailure($"it answered {said[0]} {said[1]} \"{said[2]}\"");
    }

    private static SceneFrameBase? Frame => Director.SceneFrames.LastOrDefault();
    private static ModelMenuBase? Model => (Frame as SceneMenuBase)?.Model;

    /// <summary>Nothing is fading, loading or waiting for the server, and the top screen waits for the player.</summary>
    private static bool IsCalm =>
        Director.AttachedLayer?.IsModal == true || (Frame != null && !IsMoving && Frame.TickLayer.Hfsm.All(static stack => stack.IsWaiting));

    private static bool IsMoving =>
        TransitionController.IsBusy || TransitionController.IsCovered || AssetBundleManager.IsMoving || ApiReceiver.IsBusy
        || SystemUI.Processing?.IsActive == true;

    private static IEnumerator GoTo(string scene, Parcel? parcel)
    {
        // A player who is placed here by a script has no way back.
        Trail.Current = new();
        if (Director.BootUpFinished)
        {
            // The scene that is being left may have been opening a screen.
            SystemUI.SetConnectingEnabled(false);
            TransitionController.LoadScene(scene, 0, null, parcel);
        }
        else
        {
            SceneBootUp.NextScene = scene;
            var boot = World.Load(SharedStateDelegates.BootUp);
            while (!boot.Done) yield return null;
            World.Find<SceneBootUp>()!.OnReceiveParcel(parcel);
        }

        yield return Until($"the scene '{scene}'", () => World.Active.Name == scene && IsCalm);
    }

    private static IEnumerator CloseLast()
    {
        var from = From.Value;
        if (from == null || from.NextLayer == null) yield break;
        while (Frame!.TickLayer != from) Frame.TickLayer.PullLayer();
        SceneLayerBase.CleanUp();
        // A closed screen may have been loading the next one.
        SystemUI.SetConnectingEnabled(false);
        yield return Until("the end of the last screen", () => IsCalm);
    }

    private static IEnumerator Until(string what, Func<bool> isSo)
    {
        for (int frames = 0, calm = 0; calm < Calm; frames++)
        {
            if (frames > Patience) throw new ScriptFailure($"{what} isn't there after {Patience} frames");
            calm = isSo() ? calm + 1 : 0;
            yield return null;
        }
    }
}
