namespace Client.Scenes.Menus;

/// <summary>The guide's step that teaches how a deck is changed. It goes from the list of decks into the editor; each screen has its part.</summary>
public static class DeckLesson
{
    private const int Step = 6;

    public static bool IsRunning => TutorialManager.Instance.IsRunningStepSame(Step);
}
