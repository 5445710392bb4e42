using Plinth.UI;

namespace Client.Scenes.Menus;

/// <summary>Names the quest that is worth doing next.</summary>
public sealed class NextQuest : Component
{
    [Scene] public Label? CaptionLabel;
    [Scene] public HyphenationJp? HyphenationJp;
    /// <summary>Shown while there is something to do.</summary>
    [Scene] public SceneObject? Lit;
    /// <summary>How many are done, with their rewards still to take.</summary>
    [Scene] public Badge? Badge;

    /// <summary>Without a name it hides.</summary>
    public void Setup(string questName)
    {
        HyphenationJp?.SetText(questName);
        if (questName != "" && CaptionLabel != null) CaptionLabel.Text = questName;
        GameHelper.SetActive(Lit, questName != GameData.GetLocalizedText("HOME_EMPTY_RECOMMENDED_QUEST"));
        SetActive(questName != "");
        Badge?.SetNumber(Server.Common.gv.Instance?.My?.AchievedCountQuest ?? 0);
    }

    public void SetActive(bool value) => GameHelper.SetActive(this, value);
}

/// <summary>Which of many alike buttons was clicked.</summary>
public delegate void OnButtonClicked(long index);
