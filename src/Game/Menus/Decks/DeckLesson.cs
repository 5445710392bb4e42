namespace Client.Scenes.Menus;

/// <summary>The guide's step that teaches how to change a deck. It leads from the list of decks into the editor; each screen has its part.</summary>
public static class DeckLesson
{
    private const int Step = 6;

    public static bool IsRunning => TutorialManager.Instance.IsRunningStepSame(Step);
}
