using System.Globalization;
using Plinth.Media.Middleware;

namespace Client.Scenes.Title;

/// <summary>What the player sees before the first tap. Any touch skips ahead.</summary>
public sealed partial class LayerMain
{
    private static readonly PerWorld<bool> LogosSeen = new(() => false);

    /// <summary>Logos are shown once per run, not again when the player comes back to the title.</summary>
    public static bool ShouldDisplayLogo { get => !LogosSeen.Value; set => LogosSeen.Value = !value; }

    [Scene] public LegacyAnimator? LogoPublisherAnimator, LogoDeveloperAnimator, TitleAnimator;
    [Scene] public TitleSE[] TitleSEs = [];
    [Scene] public Label? UserIdLabel, AppVersionLabel;
    /// <summary>The notice that the game is open twice: without it players would think that their progress was lost.</summary>
    [Scene] private SceneObject? _second;

    /// <summary>Prepares the opening behind the black cover: otherwise the finished title would flash up first.</summary>
    private void BeginOpening()
    {
        ShowPlayerAndVersion();
        var speaker = Chance.Show.Pick(TitleSE.Speakers);
        foreach (var voice in TitleSEs) voice.SetCharacterId(speaker);
        if (ShouldDisplayLogo) Begin(LogoPublisherAnimator!, "logo_publisher");
        else Begin(TitleAnimator!, "start");
    }

    private IEnumerator CoStateLogoAndTitleAnime()
    {
        if (ShouldDisplayLogo)
        {
            yield return CoPlay(LogoPublisherAnimator!, "logo_publisher");
            yield return CoPlay(LogoDeveloperAnimator!, "logo_developer");
            GameHelper.SetActive(LogoPublisherAnimator, false);
            GameHelper.SetActive(LogoDeveloperAnimator, false);
        }

        ShouldDisplayLogo = false;
        yield return CoPlay(TitleAnimator!, "start");
        MusicManager.RequestPlay("bgm", "bgm_title", CueingType.Cliff, 0.25f);
        TitleAnimator!.Play("loop");
        GameHelper.SetActive(_second, Loop.Host.IsSecond);
        IsCompleted = true;
        Invite(true);
    }

    private static IEnumerator CoPlay(LegacyAnimator animator, string clip)
    {
        Begin(animator, clip);
        while (true)
        {
            yield return null;
            if (!animator.IsPlaying && !VoiceManager.IsPlayingLatestPlayback) yield break;
            if (!Input.Touches.Any(touch => touch.Phase == TouchPhase.Began)) continue;
            animator.SetNormalizedPosition(1);
            VoiceManager.StopAll();
        }
    }

    private static void Begin(LegacyAnimator animator, string clip)
    {
        GameHelper.SetActive(animator, true);
        animator.Play(clip);
    }

    private void ShowPlayerAndVersion()
    {
        _ = long.TryParse(GameData.LocalUserId, CultureInfo.InvariantCulture, out var id);
        UserIdLabel!.Text = id == 0 ? GameData.GetLocalizedText("TITLE_USER_ID_LABEL_EMPTY")
            : GameData.IsEmptyLocalUserName ? GameData.GetLocalizedText("TITLE_USER_ID_LABEL", id)
            : GameData.GetLocalizedTextWithFormat("TITLE_USER_LABEL", GameData.LocalUserName, id);
        AppVersionLabel!.Text = GameData.GetLocalizedText("TITLE_APP_VERSION_LABEL", Device.Version);
    }
}
