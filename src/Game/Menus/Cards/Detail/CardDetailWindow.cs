using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>The buttons of the card detail and the events of its pages.</summary>
public enum LayerMenuCardDetailButtonId
{
    None = 0, Close = 1, Zoom = 2, Craft = 3, Materialize = 4, SkillDetailOpen = 5, SkillDetailClose = 6, Add = 7, Remove = 8, Help = 9, SelectedMaterial = 10,
    SelectEntity = 301, SelectPrevPage = 302, SelectNextPage = 303,
}

/// <summary>A page of the card detail.</summary>
/// <param name="isSingle">The card is shown as if owned.</param>
public sealed class CardDetailWindowRecord(ModelCard modelCard, IllustKit? illustKit, bool isSingle = true) : CircularRecordMenu
{
    public ModelCard ModelCard { get; set; } = modelCard;
    public IllustKit? IllustKit { get; set; } = illustKit;
    public bool IsSingle { get; set; } = isSingle;
}

/// <summary>One card, large. Away from the light it is smaller, darker and tilted.</summary>
public sealed class CardDetailWindowEntity : CircularEntityMenu
{
    private const float Smaller = 1 / 3f, Darker = 0.72f, Turned = 4;

    [Scene] public MenuCard? MenuCard { get; private set; }
    [Scene] private Transform? _body;

    public new CardDetailWindowRecord? Record => base.Record as CardDetailWindowRecord;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not { } record || MenuCard == null) return;
        MenuCard.Setup(record.ModelCard, record.IllustKit);
        if (MenuCard.FlipRequested) MenuCard.RequestFlip(SetGrayout_);
        else SetGrayout_();
        Tick();
    }

    public override void Tick()
    {
        var content = Transform.Parent;
        if (Record == null || _body == null || content == null) return;
        var beside = Math.Clamp((Record.Rect.X + content.AnchoredPosition.X) / Record.Rect.Width, -1, 1);
        _body.LocalScale = new(1 - Smaller * MathF.Abs(beside));
        _body.LocalAngles = new(0, 0, -Turned * beside);
        MenuCard?.SetLight(1 - Darker * MathF.Abs(beside));
    }

    private void SetGrayout_() => MenuCard!.SetGrayout(Record is { IsSingle: false, ModelCard.Possess: false });
}

/// <summary>The heading of a grade in the deck view, with its number of cards.</summary>
public sealed class CardInfo : Component
{
    [Scene] private Image? _gradeImage;
    [Scene] private Label? _countLabel;
    /// <summary>The pictures of the grades, from grade 1 on.</summary>
    [Scene] private Sprite[] _gradeSprites = [];

    public void Setup(int grade, int count)
    {
        if (_gradeImage != null) _gradeImage.Sprite = _gradeSprites.SafeGetElementAt(grade - 1);
        if (_countLabel != null) _countLabel.Text = $"{count}/{DeckRules.OfEachGrade}";
    }
}
