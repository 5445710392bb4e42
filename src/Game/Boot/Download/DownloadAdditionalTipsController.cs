using Plinth.AssetBundles;

namespace Client.Scenes.Title;

/// <summary>Shows one card after the other, each for ten seconds or until the player wants the next one.</summary>
public sealed class DownloadAdditionalTipsController : Component
{
    private const int Most = 10;
    private const float AtLeast = 0.5f, AtMost = 10, Showing = 0.1f, Hiding = 0.5f;

    private readonly StateStack _state = new();
    private bool _goNextTips;

    [Scene] public DownloadAdditionalTips? Tips;
    [Scene] public Animator? Animator;

    public bool IsReady => Tips?.IsReady == true;

    /// <param name="versionChanged">The older version's cards are on this machine: ten of them are shown at random.</param>
    public void Begin(bool versionChanged) => _state.Init(CoMain(versionChanged));

    [SceneCall] public void OnClickedNextButton() => _goNextTips = true;

    protected override void OnFrame() => _state.Tick();

    private IEnumerator CoMain(bool versionChanged)
    {
        long[] here = versionChanged
            ? [.. (GameData.MiddleDownloadTipsTable?.Records ?? []).Select(tip => tip.UnitId).Where(IsHere).OrderBy(_ => Chance.Show.Float()).Take(Most)]
            : [];
        Tips!.Setup(here);
        while (!IsReady) yield return null;
        while (true)
        {
            Tips.NextTips();
            Animator?.Trigger("Show");
            yield return SharedCoroutines.WaitForRealSeconds(Showing);
            _goNextTips = false;
            for (var seconds = 0f; seconds < AtMost && !(_goNextTips && seconds >= AtLeast); seconds += Director.RealTime)
            {
                if (seconds < AtLeast) _goNextTips = false;
                yield return null;
            }

            Animator?.Trigger("Hide");
            yield return SharedCoroutines.WaitForRealSeconds(Hiding);
        }
    }

    private static bool IsHere(long unitId) => AssetBundleManager.ExistsFileWithName(GameData.UnitIdToCardAssetBundleName(unitId));
}
