using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>What is written about the card.</summary>
public sealed partial class LayerMenuCardDetail
{
    [Scene] private Label? _nameLabel, _kindLabel, _abilityLabel, _flavorLabel, _keywordLabel;
    [Scene] private Image? _gradeIconImage, _nationIconImage;
    [Scene] private Sprite[] _gradeSprites = [];
    [Scene] private ScrollArea? _abilityViewer, _keywordViewer;
    /// <summary>The sheet that explains the keywords, and the mark that shows there are some.</summary>
    [Scene] private SceneObject? _skillDetailObject, _keywordMark;
    /// <summary>The paper is as high as its text, up to the height given in its layout.</summary>
    [Scene] private Transform? _keywordPaper;
    [Scene] private SceneObject? _helpButtonObject;
    /// <summary>The arrow that points down while there is more to read.</summary>
    [Scene] private Transform? _more;
    /// <summary>The area over the text, and everything below it.</summary>
    [Scene] private Transform? _skillArea, _rest;

    private const float SpaceBetweenWords = 8, ReadToTheEnd = 0.05f, HelpRow = 100;

    private float _textHeight, _moreY;
    private bool _isLong;
    private (float Paper, float View) _keywordHeights;

    /// <summary>Explains the coloured words in the card's text.</summary>
    public void OpenSkillDetail_()
    {
        var text = CardWords.Explain(Card);
        if (text == "") return;
        SoundManager.PlayCommon("pop_up");
        Write(_keywordLabel, text);
        FitKeywords();
        _keywordViewer?.Position = Vector2.One;
        GameHelper.SetActive(_skillDetailObject, true);
    }

    private void FitKeywords()
    {
        if (_keywordPaper == null || _keywordViewer == null || _keywordLabel == null) return;
        var view = _keywordViewer.Transform;
        if (_keywordHeights == default) _keywordHeights = (_keywordPaper.Size.Y, view.Size.Y);
        var height = MathF.Min(_keywordHeights.View, _keywordLabel.HeightAt(view.Size.X));
        view.Resize(view.Size.X, height);
        _keywordPaper.Resize(_keywordPaper.Size.X, _keywordHeights.Paper - _keywordHeights.View + height - (Handle.IsCommon ? HelpRow : 0));
    }

    public void HideSkillDetail_() => GameHelper.SetActive(_skillDetailObject, false);

    /// <summary>A long text takes the space of button rows that the sheet doesn't need.</summary>
    private void FitText()
    {
        if (_abilityViewer == null || _sheet == null || _rest == null || _more == null) return;
        var view = _abilityViewer.Transform;
        if (_textHeight == 0) (_textHeight, _moreY) = (view.Size.Y, _more.AnchoredPosition.Y);
        var labels = new[] { _abilityLabel, _flavorLabel }.OfType<Label>().Where(label => label.Text != "");
        var words = labels.Sum(label => label.HeightAt(view.Size.X) + SpaceBetweenWords) - SpaceBetweenWords;
        var more = Math.Clamp(words - _textHeight, 0, _sinks);
        view.Resize(view.Size.X, _textHeight + more);
        _skillArea?.Resize(view.Size.X, _textHeight + more);
        _rest.AnchoredPosition = _rest.AnchoredPosition with { Y = -more };
        _more.AnchoredPosition = _more.AnchoredPosition with { Y = _moreY - more };
        _sheet.AnchoredPosition = _sheet.AnchoredPosition with { Y = _sheetY - _sinks + more };
        _isLong = words > _textHeight + more + SpaceBetweenWords;
    }

    private void ShowMore() => GameHelper.SetActive(_more, _isLong && _abilityViewer?.Position.Y > ReadToTheEnd);

    private void SetupInfo_()
    {
        var card = Card;
        Write(_nameLabel, card.Name);
        Write(_kindLabel, CardWords.KindOf(card));
        if (_gradeIconImage != null) _gradeIconImage.Sprite = _gradeSprites.SafeGetElementAt(card.Grade);
        if (_nationIconImage != null)
            _nationIconImage.Sprite = Handle.ItemKit?.SpritePool?.GetNationIconSprite(GameData.ClanDataTable?[card.ClanId]?.NationId ?? 0);
        Write(_abilityLabel, CardWords.AbilitiesOf(card));
        Write(_flavorLabel, GameData.UnitIdToFlavorText(card.Id) is [_, ..] flavor ? $"<i>{flavor}</i>" : "");
        FitText();
        _abilityViewer?.Position = Vector2.One;
        GameHelper.SetActive(_keywordMark, CardWords.Explain(card) != "");
        GameHelper.SetActive(_helpButtonObject, !Handle.IsCommon);
        HideSkillDetail_();
        SetupTrigger_();
        SetupCraft_();
        SetupMaterialize_();
        UpdateDeck();
    }

    private static void Write(Label? label, string text)
    {
        if (label == null) return;
        label.Text = text;
        GameHelper.SetActive(label, text != "");
    }
}
