using System.Globalization;
using Plinth.UI;

namespace Client.Scenes.Menus;

/// <summary>The chances of a rarity or a card, one per column.</summary>
public sealed class UIPackDischargeRateContent : Component
{
    /// <summary>A red that is readable on all panels.</summary>
    private static readonly Color PickUp = new(1, 0.62f, 0.54f);

    [Scene] public Transform? Body;
    [Scene] private Label? _contentLabel;
    [Scene] private UGuiNumber[] _rateUGuiNumbers = [];
    [Scene] private Image? _clanIcon;
    [Scene] private SceneObject? _pickUpRoot;

    /// <summary>The chances as the columns show them.</summary>
    public List<string> RateTexts { get; private set; } = [];

    /// <summary>Fills the row. True if any of the columns shown has a chance above 0.</summary>
    public bool SetInfo(string content, List<float> rates, bool isPickUp)
    {
        if (_contentLabel != null) _contentLabel.Text = content;
        RateTexts = [.. rates.Select(TextOf)];
        for (var i = 0; i < _rateUGuiNumbers.Length; i++)
        {
            var (number, column) = (_rateUGuiNumbers[i], i);
            GameHelper.SetActive(number, i < rates.Count);
            // The row may be filled again later, so the formatter looks the text up each time. A layout can't name a picture for ".".
            number.Formatter = shown => shown.Buffer!.Append(RateTexts.ElementAtOrDefault(column)?.Replace('.', '·'));
            number.SetColor(isPickUp ? PickUp : Color.White);
        }

        GameHelper.SetActive(_pickUpRoot, isPickUp);
        return rates.Take(_rateUGuiNumbers.Length).Any(rate => rate > 0);
    }

    public void SetClanIcon(Sprite? icon)
    {
        if (_clanIcon != null) _clanIcon.Sprite = icon;
    }

    public static string TextOf(float rate) => rate.ToString("G7", CultureInfo.InvariantCulture) + "%";

    protected override void OnDestroyed() => ResourceHelper.ReleaseUGuiImage(_clanIcon);
}
