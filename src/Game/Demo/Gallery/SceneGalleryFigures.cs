using Client.Scripts;
using Plinth.Media.Middleware;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>
/// Animated figures: all their motions, one after the other, each figure a little later than the one before.
/// They look at a light, which follows the mouse, and talk with one voice.
/// </summary>
public sealed class SceneGalleryFigures : GalleryScene<SceneModel>
{
    private const float Each = 2.2f, Later = 0.15f;
    private const string Voice = "voice_pell";
    private static readonly int[] Motions = [1, 2, 21, 3, 4, 23, 5, 6, 24, 7, 8, 25, 9, 10, 22, 11, 12];

    [Scene] public int[] Skins = [];
    /// <summary>Limits the motions to these, to look at something closely.</summary>
    [Scene] public int[] Only = [];
    [Scene] private Transform[] _places = [];
    [Scene] private Transform? _light;
    private readonly List<Puppet2DController> _figures = [];

    protected override IEnumerator CoShow(StateStack s)
    {
        var names = Skins.Select(skin => GameData.FightSkinIdToPuppet2DAssetBundleName(skin)).ToArray();
        var bundles = SharedStateDelegates.PushStateAssetLoader(s, names);
        yield return null;
        foreach (var (name, place) in names.Zip(_places))
            _figures.Add(World.Copy(bundles[name]!.LoadOneAsset<SceneObject>("z2e")!, place).Get<Puppet2DController>()!);
        CueManager.AddCueSheetWithCueSheetName(Voice);
        TransitionController.SetWaiting(false);
        var acts = Only.Length > 0 ? Only : Motions;
        for (var time = 0f; ; time += Clock.Delta)
        {
            _light!.LocalPosition = new(Input.Hover - Screen.Size / 2 ?? new(230 * MathF.Sin(time * 0.9f), 250 + 170 * MathF.Sin(time * 1.7f)), 0);
            if (time % Each < Clock.Delta) VoiceManager.PlayWithLipSync(Voice, $"emote_{1 + (int)(time / Each) % 5}");
            for (var i = 0; i < _figures.Count; i++) Act(_figures[i], acts[(int)(MathF.Max(0, time - Later * i) / Each) % acts.Length]);
            yield return null;
        }
    }

    private void Act(Puppet2DController figure, int motion)
    {
        figure.Animator!.Set("MotionId", motion);
        figure.Model!.LookAt = VoiceManager.IsPlayingLatestPlayback ? null : figure.Model.PlaceOf(_light!.Position);
    }
}
