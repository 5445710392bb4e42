using Plinth.UI;

namespace Client.Scenes.Menus;

/// <summary>Names the quest that is worth doing next.</summary>
public sealed class NextQuest : Component
{
    [Scene] public Label? CaptionLabel;
    [Scene] public HyphenationJp? HyphenationJp;
    /// <summary>Shown while there is something to do.</summary>
    [Scene] public SceneObject? Lit;
    [Scene] public SceneObject? Missions, Presents;
    /// <summary>The number of completed quests whose rewards are still to be collected.</summary>
    [Scene] public Badge? Badge;

    /// <summary>Names a quest; without a name the strip hides.</summary>
    /// <param name="questName">The quest's name, or a text that there is none.</param>
    /// <param name="isWorthIt">There is something to do or to collect.</param>
    /// <param name="isPresents">The text is about presents, not missions.</param>
    public void Setup(string questName, bool isWorthIt, bool isPresents)
    {
        HyphenationJp?.SetText(questName);
        if (questName != "" && CaptionLabel != null) CaptionLabel.Text = questName;
        GameHelper.SetActive(Lit, isWorthIt);
        GameHelper.SetActive(Missions, !isPresents);
        GameHelper.SetActive(Presents, isPresents);
        SetActive(questName != "");
        Badge?.SetNumber(Server.Common.gv.Instance?.My?.AchievedCountQuest ?? 0);
    }

    public void SetActive(bool value) => GameHelper.SetActive(this, value);
}

/// <summary>Receives which of many similar buttons was clicked.</summary>
public delegate void OnButtonClicked(long index);
