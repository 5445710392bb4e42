namespace Client.Scenes.Fight;

/// <summary>A number on a card of a list.</summary>
public sealed class UIOrderNo : Component
{
    private static readonly Vector3 Place = new(30, -50, 0);

    [Scene] public Label? Label;
    [Scene] public Vector2 Scale = new(0.8f, 0.8f);

    public CardNodes? Card { get; private set; }

    public void Setup(CardNodes? card, int no)
    {
        Card = card;
        if (card == null) return;
        GameHelper.SetParentAndResetSRT(Transform, card.Transform);
        (Transform.AnchoredPosition, Transform.LocalScale) = (Place, new(Scale, 1));
        if (Label != null) Label.Text = $"{no}";
    }

    public void Reset() => Setup(null, 0);
}

/// <summary>The order in which cards were chosen.</summary>
public sealed class UISelectedCardNum : Component
{
    [Scene] public SceneObject? BaseIcon;
    [Scene] public Label? NumText;

    protected override void OnCreate() => Show(false);

    /// <param name="card">The one that is numbered.</param>
    /// <param name="number">Counts from 1.</param>
    /// <param name="above">How much higher it is, if neighbours cover the card.</param>
    public void SetUp(CardNodes card, int number, float above = 0)
    {
        // On a circle the card itself moves; its place two levels above doesn't.
        GameHelper.SetParentAndResetSRT(Transform, card.OnCircle ? card.Transform.Parent?.Parent : card.Transform);
        Transform.LocalScale = Vector3.One * card.DeformScale;
        Transform.LocalPosition = new(0, above, 0);
        if (NumText != null) NumText.Text = $"{number}";
        Show(true);
    }

    private void Show(bool shown)
    {
        GameHelper.SetActive(BaseIcon, shown);
        GameHelper.SetActive(NumText, shown);
    }
}
