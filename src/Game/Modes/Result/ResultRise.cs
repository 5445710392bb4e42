using Client.Scenes.Menus;
using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.FightResult;

/// <summary>A level or rank has risen: all else dims, the friend or the emblem steps forward before a paper sun, and the player sees what that opens.</summary>
public sealed class ResultRise : Component
{
    private const string Motion = "KizunaLVup";
    private const float MeantForBefore = 0.6f, TimeToRead = 2.2f, DoubleTap = 0.25f;

    [Scene] private Animator? _animator;
    [Scene] private FighterStage? _who;
    [Scene] private Image? _emblem;
    [Scene] private RankStar? _rank;
    [Scene] private Image? _gradeIcon;
    [Scene] private Atlas? _difficultyAtlas;
    [Scene] private Label? _levelLabel, _titleLabel, _noteLabel, _gradeLabel;
    [Scene] private SceneObject? _rosette, _story, _grade, _tapToGoOn;

    /// <param name="screen">The screen whose pace it follows.</param>
    /// <param name="friend">With the new level.</param>
    /// <param name="grade">The grade that it has opened; 0: none.</param>
    public IEnumerator Show(LayerFightResultTop screen, BondRow friend, long grade)
    {
        var title = GameData.GetLocalizedText("FIGHT_RESULT_BONDS_UP", GameData.CharacterIdToCharacterName(friend.CharacterId));
        Write(friend.BondsLevel, title, GameData.GetLocalizedText("FIGHTERS_BONDS_LEVEL", friend.BondsLevel));
        GameHelper.SetActive(_story, LayerFightResultTop.StoryOf(friend) != null);
        GameHelper.SetActive(_grade, grade != 0);
        if (GameData.CharacterFightDeckTable?[grade] is { } opened)
        {
            _gradeLabel?.Text = GameData.GetDifficulyLabelString(opened.difficulty);
            _gradeIcon?.Sprite = _difficultyAtlas?.Get(GameData.CharacterFightGradeDifficultyAssetName(opened.difficulty));
        }

        _who?.Show(screen.Model!.ObjectPool, GameData.CharacterIdToFightSkinId(friend.CharacterId), "pleased raise");
        return CoPlay(screen.Pace, stays: false);
    }

    /// <param name="screen">The screen whose pace it follows.</param>
    /// <param name="emblem">A clan's emblem.</param>
    /// <param name="level">For the rosette; 0 = none.</param>
    /// <param name="title">What has happened.</param>
    /// <param name="note">The new level or rank.</param>
    /// <param name="rank">Shown instead of an emblem; below 0: none.</param>
    /// <param name="points">For the stage of the highest rank.</param>
    /// <param name="stays">Until the player taps.</param>
    public IEnumerator Show(LayerFightResultTop screen, Sprite? emblem, int level, string title, string note, int rank, long points, bool stays)
    {
        Write(level, title, note);
        GameHelper.SetActive(_story, false);
        GameHelper.SetActive(_grade, false);
        _who?.Clear();
        _emblem?.Sprite = emblem;
        GameHelper.SetActive(_emblem, emblem != null);
        GameHelper.SetActive(_rank, rank >= 0);
        if (rank >= 0) _rank?.Show(screen.Model!.SpritePool, rank, points);
        SoundManager.Play("result", "rank_up");
        return CoPlay(screen.Pace, stays);
    }

    private void Write(int level, string title, string note)
    {
        GameHelper.SetActive(_emblem, false);
        GameHelper.SetActive(_rank, false);
        GameHelper.SetActive(_rosette, level > 0);
        _levelLabel?.Text = level > 0 ? $"{level}" : "";
        _titleLabel?.Text = title;
        _noteLabel?.Text = note;
        GameHelper.SetActive(_tapToGoOn, false);
        GameHelper.SetActive(this, true);
    }

    private IEnumerator CoPlay(ResultPace pace, bool stays)
    {
        // A tap in the first moment was still meant for the numbers.
        pace.Begin(MeantForBefore);
        _animator?.Play(Motion);
        while (_animator?.State.Time < 1 && !pace.IsHurried) yield return null;
        if (pace.IsHurried) _animator?.Play(Motion, time: 1);
        pace.Begin(pace.IsHurried ? DoubleTap : 0);
        GameHelper.SetActive(_tapToGoOn, stays);
        if (stays) while (!pace.IsHurried) yield return null;
        else yield return pace.Wait(TimeToRead);
        GameHelper.SetActive(this, false);
    }
}

/// <summary>The sounds of a risen bond, at moments of the clip.</summary>
public sealed class KizunaLevelUpAnimationEvent : Component
{
    [SceneCall] public void PlayBondsLevelNumberSE() => SoundManager.Play("result", "level");
    [SceneCall] public void PlayBondsLevelLabelSE() => SoundManager.Play("result", "level_up_text");
}
