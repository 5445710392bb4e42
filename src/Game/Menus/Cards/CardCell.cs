using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>The state in which a card is shown.</summary>
/// <param name="Owned">A card that the player doesn't own is dark.</param>
/// <param name="Grey">A card that can't be used now is grey.</param>
/// <param name="Count">How many copies there are; null shows no number.</param>
/// <param name="Leads">The card begins the fight.</param>
/// <param name="Note">A word or two across the card: why it looks that way.</param>
public readonly record struct CardLook(bool Owned = true, bool Grey = false, int? Count = null, bool Leads = false, string Note = "");

/// <summary>A card with the number of its copies, as lists, decks and recipes show it. They decide how it looks.</summary>
public sealed class CardCell : Component
{
    [Scene] public MenuCard? MenuCard { get; private set; }
    /// <summary>Grows when the card is touched.</summary>
    [Scene] private Transform? _body;
    [Scene] private SceneObject? _countObject, _fsIconImage, _noteObject;
    /// <summary>Shown while the card is on its way here.</summary>
    [Scene] private SceneObject? _gap;
    [Scene] private SceneObject[] _selectObjects = [];
    [Scene] private Label? _countLabel, _noteLabel;
    [Scene] public Color CountColor = Color.White, NoneLeftColor = new(1, 0, 0);
    [Scene] public float SelectedScale = 1;

    private byte _trigger;
    /// <summary>The card's original place among its neighbours while it is drawn above them.</summary>
    private int _index = -1;

    public CardLook Look { get; private set; }

    /// <param name="flips">The card turns over even if its picture is already loaded.</param>
    public void Show(ModelCard card, IllustKit? kit, CardLook look, bool flips = false)
    {
        GameHelper.SetActive(MenuCard, true);
        MenuCard?.Setup(card, kit);
        _trigger = card.Trigger;
        if (MenuCard != null && (flips || MenuCard.FlipRequested)) MenuCard.RequestFlip(Draw);
        Change(look);
    }

    /// <summary>Redraws the same card.</summary>
    /// <param name="mayFlip">The card turns over if its trigger has changed.</param>
    public void Refresh(CardLook look, bool mayFlip)
    {
        if (MenuCard?.ModelCard == null) return;
        if (mayFlip && _trigger != MenuCard.Trigger) MenuCard.RequestFlip(Draw);
        _trigger = MenuCard.Trigger;
        MenuCard.RequestApply();
        Change(look);
    }

    /// <summary>Leaves the place empty.</summary>
    public void Hide()
    {
        MenuCard?.Reset();
        GameHelper.SetActive(MenuCard, false);
        Change(default);
    }

    public void SetAwaited(bool awaited)
    {
        GameHelper.SetActive(_body, !awaited);
        GameHelper.SetActive(_gap, awaited);
    }

    /// <summary>The selected card is drawn above its neighbours.</summary>
    public void SetSelected(bool selected)
    {
        foreach (var part in _selectObjects) GameHelper.SetActive(part, selected);
        if (_body != null) _body.LocalScale = new(selected ? SelectedScale : 1);
        if (selected == (_index >= 0) || Transform.Parent == null) return;
        if (selected) (_index, Transform.Index) = (Transform.Index, Transform.Parent.Count - 1);
        else (Transform.Index, _index) = (_index, -1);
    }

    protected override void OnCreate() => SetSelected(false);

    private void Change(CardLook look)
    {
        Look = look;
        Draw();
    }

    /// <summary>A card that has yet to turn over gives nothing away.</summary>
    private void Draw()
    {
        var turns = MenuCard?.FlipRequested ?? false;
        MenuCard?.SetGrayscale(Look.Grey);
        MenuCard?.SetGrayout(!Look.Owned && !turns);
        GameHelper.SetActive(_countObject, Look.Count != null && !turns);
        GameHelper.SetActive(_fsIconImage, Look.Leads && !turns);
        GameHelper.SetActive(_noteObject, !string.IsNullOrEmpty(Look.Note) && !turns);
        _noteLabel?.Text = Look.Note ?? "";
        if (_countLabel != null) (_countLabel.Text, _countLabel.Color) = ($"{Math.Max(0, Look.Count ?? 0)}", Look.Count < 1 ? NoneLeftColor : CountColor);
    }
}
