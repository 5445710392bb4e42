using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The dialogs: who is new, who isn't at home yet and why, and a fighter's stories.</summary>
public sealed partial class LayerHomeFighterList
{
    /// <summary>How long the locks on the newcomers' windows take to open, in seconds, before the dialog appears.</summary>
    private const float Greeting = 0.65f;

    private IEnumerator StateNewOpenCharacter_(StateStack s)
    {
        if (_openLockClanIdList.Count == 0) yield break;
        // New neighbours come first: the player sees their windows, even if the way here was meant to lead further.
        _opensAtOnce = false;
        PushStateFadeIn(s, Fade);
        yield return null;
        yield return SharedCoroutines.WaitForRealSeconds(Greeting);
        var names = string.Concat(_openLockClanIdList.Select(clan => GameData.CharacterIdToCharacterName(GameData.ClanIdToDefaultCharacterId(clan)) + "\n"));
        var told = GameData.GetLocalizedText("HOME_CHARACTERFIGHT_NEW_OPEN_CHARACTER_DIALOG_BODY", names);
        LayerMenuDialog.Open(s, this, DialogTexts.ToRead("HOME_CHARACTERFIGHT_NEW_OPEN_CHARACTER_DIALOG_TITLE", told) with { Format = DialogFormat.DefaultM });
    }

    /// <summary>What has to happen before the fighter can be visited; null if there is no condition.</summary>
    public static string? ConditionOf(long characterId)
    {
        var who = GameData.CharacterTable?[characterId];
        var (grade, story) = (who?.ReleaseFG ?? 0, GameData.MainStoryDataTable?[who?.ReleaseStoryId ?? 0]);
        return (grade > 0, story != null) switch
        {
            (true, true) => GameData.GetLocalizedTextWithFormat("FIGHTRECEPTION_FIGHTER_OPEN_CONDITION_FG_AND_STORY", grade, story!.Ride),
            (true, false) => GameData.GetLocalizedText("FIGHTRECEPTION_FIGHTER_OPEN_CONDITION_FG", grade),
            (false, true) => GameData.GetLocalizedText("FIGHTRECEPTION_FIGHTER_OPEN_CONDITION_STORY", story!.Ride),
            _ => null,
        };
    }

    private IEnumerator StateCharacterOpenConditionDialog_(StateStack s, long character)
    {
        if (ConditionOf(character) is not { } condition) yield break;
        // The grade comes first: from there the way to the story is short.
        var byGrade = GameData.CharacterTable?[character]?.ReleaseFG > gv.Instance?.My?.Fg;
        var answer = LayerMenuDialog.Open(s, this, new()
        {
            Title = GameData.CharacterIdToCharacterName(character),
            Body = condition,
            BackKey = DialogButtonId.Button1,
            Buttons =
            [
                GameData.GetLocalizedText("FIGHTRECEPTION_FIGHTER_OPEN_CONDITION_DIALOG_OK"),
                GameData.GetLocalizedText(
                    byGrade ? "FIGHTRECEPTION_FIGHTER_OPEN_CONDITION_DIALOG_FG_QUEST" : "FIGHTRECEPTION_FIGHTER_OPEN_CONDITION_DIALOG_STORY"),
            ],
        }, isSeAllDecision: true);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        if (byGrade) s.Push(StateShowQuest(s));
        else PushStateStory(s);
    }

    private void ShowStories(StateStack s) => LayerHomeCharacterStoryDialog.Open(s, this, SelectedCharacterId, Selected?.BondsLevel ?? 0);
}
