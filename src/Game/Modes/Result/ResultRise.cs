using Client.Scenes.Menus;
using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.FightResult;

/// <summary>A friendship has risen: everything else dims, the friend steps forward before a sun of paper, and one sees what that opens.</summary>
public sealed class ResultRise : Component
{
    private const string Motion = "KizunaLVup";
    private const float MeantForBefore = 0.6f, TimeToRead = 2.2f;

    [Scene] private Animator? _animator;
    [Scene] private FighterStage? _who;
    [Scene] private Label? _levelLabel, _titleLabel, _noteLabel, _gradeLabel;
    [Scene] private SceneObject? _story, _grade;

    /// <param name="screen">Whose pace it keeps.</param>
    /// <param name="friend">With his new level.</param>
    /// <param name="grade">That it has opened; 0 = none.</param>
    public IEnumerator Show(LayerFightResultTop screen, BondRow friend, long grade)
    {
        var name = GameData.CharacterIdToCharacterName(friend.CharacterId);
        _levelLabel?.Text = $"{friend.BondsLevel}";
        _titleLabel?.Text = GameData.GetLocalizedText("FIGHT_RESULT_BONDS_UP", name);
        _noteLabel?.Text = GameData.GetLocalizedText("FIGHTERS_BONDS_LEVEL", friend.BondsLevel);
        var story = LayerFightResultTop.StoryOf(friend);
        GameHelper.SetActive(_story, story != null);
        GameHelper.SetActive(_grade, grade != 0);
        if (GameData.CharacterFightDeckTable?[grade] is { } opened) _gradeLabel?.Text = GameData.GetDifficulyLabelString(opened.difficulty);
        GameHelper.SetActive(this, true);
        _who?.Show(screen.Model!.ObjectPool, GameData.CharacterIdToFightSkinId(friend.CharacterId), "pleased raise");

        // A tap in this moment was meant for the numbers before.
        screen.Pace.Begin(MeantForBefore);
        _animator?.Play(Motion);
        while (_animator?.State.Time < 1 && !screen.Pace.IsHurried) yield return null;
        if (screen.Pace.IsHurried) _animator?.Play(Motion, time: 1);
        screen.Pace.Begin(0.25f);
        yield return screen.Pace.Wait(TimeToRead);
    }
}

/// <summary>Its sounds, at moments of the clip.</summary>
public sealed class KizunaLevelUpAnimationEvent : Component
{
    [SceneCall] public void PlayBondsLevelNumberSE() => SoundManager.Play("result", "level");
    [SceneCall] public void PlayBondsLevelLabelSE() => SoundManager.Play("result", "level_up_text");
}
