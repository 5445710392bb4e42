using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Points at something, dims everything else, and says a few words about it.</summary>
public sealed class TutorialInstruction : Component
{
    [Scene] public TutorialIcon? Pointer;
    [Scene] public TutorialEmphasis? Emphasis;
    [Scene] public Transform? Window;
    [Scene] public Label? Text;

    /// <param name="id">A row of the guide's sub-steps.</param>
    public void Set(long id)
    {
        Reset();
        SoundManager.PlayCommon("select");
        if (GameData.TutorialStepTable?[id] is not { } row) return;
        GameHelper.SetActive(this, true);
        var (from, to) = (new Vector2(row.Pos[0], row.Pos[1]), new Vector2(row.To[0], row.To[1]));
        Pointer?.Set((TutorialIcon.Type)row.PointerType, from, to);
        Emphasis?.Set((TutorialEmphasis.Type)row.EmphasisType, to, new(row.Scale[0], row.Scale[1]));
        SetTextWindow(row.Text, row.TextPosY, row.TextId);
    }

    public void SetTextWindow(bool isActive, float y, string textId)
    {
        GameHelper.SetActive(this, true);
        GameHelper.SetActive(Window, isActive);
        if (Window != null) Window.AnchoredPosition = Window.AnchoredPosition with { Y = y };
        Text?.Text = GameData.GetLocalizedText(textId);
    }

    public void Reset()
    {
        Pointer?.Reset();
        Emphasis?.Reset();
        GameHelper.SetActive(Window, false);
        GameHelper.SetActive(this, false);
    }
}
