using System.Text;
using Client.Scenes.BootUp;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Sixfold.Game.Boot;

/// <summary>
/// State machines have no call stack, so this replaces it: the state of every screen, dialog and load.
/// Scripts print it with <c>where</c>; the log gets it when something goes wrong.
/// </summary>
public static class Whereabouts
{
    public static string Text
    {
        get
        {
            var text = new StringBuilder();
            var cover = TransitionController.ITransition?.GetRatio() ?? 0;
            text.Append($"scene {World.Active.Name}  cover {cover:0.##}{(TransitionController.IsWaiting ? " held" : "")}{Dialog}{Pointer}");
            if (ApiReceiver.ProcessBlocking) text.Append("  blocked by a request");
            foreach (var frame in Director.SceneFrames)
                foreach (var layer in frame.Chain)
                    text.Append($"\n  {layer.Name + (layer == frame.TickLayer ? " *" : ""),-20} {string.Join(" | ", layer.Hfsm.Select(s => s?.ToString()))}");
            text.Append($"\nbundles {Bundle.Opened.Count}  loading {AssetBundleManager.LoadingCount}{Operations}  fetched {SceneBootUp.FilesFetched}{Music}{Awaited}");
            return text.ToString();
        }
    }

    private static string Dialog => SystemUI.NoticeLayer?.Handles.FirstOrDefault() is { } front
        ? $"  dialog \"{(front.Caption != "" ? front.Caption : front.Description)}\" {(front.Closed ? "closed" : front.CloseReason != null ? "closing" : "waiting")}"
        : "";

    private static string Pointer => EngineCommon.EventUtils.GetHoveredGameObject() is var below && below != null ? $"  pointer over {below.Name}" : "";

    private static string Operations => AssetBundleManager.IsBusy ? "  busy" : "";

    private static string Music => MusicManager.CurrentSource is var source && source != null && source.Cue != "" ? $"  music {source.Sheet}/{source.Cue}" : "";

    private static string Awaited => Director.CommManager?.IsAwaited == true ? "  awaited" : "";

    [ScriptWord("where", "[TEXT]: prints the state of every screen, dialog and load; fails if the text isn't in it")]
    public static IEnumerator Where(ScriptPlayer p, ScriptLine line)
    {
        p.Print(Text);
        if (!Text.Contains(line.Rest, StringComparison.Ordinal)) throw new ScriptFailure("it stands elsewhere");
        yield break;
    }
}
