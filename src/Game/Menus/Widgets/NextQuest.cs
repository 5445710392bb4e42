using Plinth.UI;

namespace Client.Scenes.Menus;

/// <summary>Names the quest that is worth doing next.</summary>
public sealed class NextQuest : Component
{
    [Scene] public Label? CaptionLabel;
    [Scene] public HyphenationJp? HyphenationJp;

    /// <summary>Without a name it hides.</summary>
    public void Setup(string questName)
    {
        HyphenationJp?.SetText(questName);
        if (questName != "" && CaptionLabel != null) CaptionLabel.Text = questName;
        SetActive(questName != "");
    }

    public void SetActive(bool value) => GameHelper.SetActive(this, value);
}

/// <summary>Which of many alike buttons was clicked.</summary>
public delegate void OnButtonClicked(long index);
