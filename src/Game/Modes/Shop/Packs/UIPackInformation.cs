using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The pack in view: its name, one to three prices, and what the player has to pay with.</summary>
public sealed class UIPackInformation : Component
{
    /// <summary>The places that show what the player has.</summary>
    private const int Gems = 0, Tickets = 1, PaidGems = 2;
    private const long Gem = 101000000;

    [Scene] private Label? _titleLabel, _noteLabel;
    [Scene] private SceneObject? _singleButtonRoot, _multiButtonRoot;
    [Scene] private UIOpenPackButton? _singleButton;
    [Scene] private UIOpenPackButton[] _multiButtons = [];
    [Scene] private Transform[] _doubleButtonPositions = [], _tripleButtonPositions = [];
    [Scene] private SceneObject[] _possessionCostRoots = [];
    [Scene] private Image[] _possessionCostIcons = [];
    [Scene] private Label[] _possessionCostLabels = [];

    private (long, long, long) _purse;
    private Action? _showAgain;

    public void SetUI(OpenPackRecord pack, SpritePool sprites)
    {
        (_purse, _showAgain) = (UIMenuHeader.Purse, () => SetUI(pack, sprites));
        if (_titleLabel != null) _titleLabel.Text = pack.TitleName;
        if (_noteLabel != null) _noteLabel.Text = Note(pack);
        SetPrices(pack.OpenCostRecords, sprites);

        foreach (var root in _possessionCostRoots) GameHelper.SetActive(root, false);
        if (pack.OpenCostRecords.Exists(cost => cost.IsPaidWithGems))
        {
            Have(Gems, Gem, Math.Min(GameData.GetItemPossessionCount(Gem, (int)gv.ItemType.GemFree), MenuDefines.MaxDisplayNum), sprites);
            if (PaidGems < _possessionCostLabels.Length)
                _possessionCostLabels[PaidGems].Text =
                    $"{Math.Min(GameData.GetItemPossessionCount(Gem, (int)gv.ItemType.GemPaid), MenuDefines.MaxDisplayNum):N0}";
        }

        if (pack.OpenCostRecords.Find(cost => cost.Type == (int)gv.ItemType.Pack) is { } ticket) Have(Tickets, ticket.ItemId, ticket.PossessionCount, sprites);
    }

    /// <summary>The pack's description; as long as some of its cards can't be played yet, a note about that instead.</summary>
    private static string Note(OpenPackRecord pack)
    {
        var (all, open) = (ClanHelper.DeckClans.ToArray(), ClanHelper.OpenClans);
        if (all.Contains(pack.Fold) && !open.Contains(pack.Fold))
            return GameData.GetLocalizedText("OPENPACK_FOLD_LATER", GameData.ClanDataTable?[pack.Fold]?.ReleaseFG ?? 0);
        if (pack.Fold != 0 || open.Length == all.Length) return GameData.GetLocalizedText(pack.PackInstructionTextId);
        return GameData.GetLocalizedText("OPENPACK_FOLDS_NOW", string.Join(", ", open.Select(GameData.ClanIdToClanName)));
    }

    /// <summary>Shows the prices again when the purse has changed: gems can be bought while the stall is open.</summary>
    protected override void OnFrame()
    {
        if (_purse != UIMenuHeader.Purse) _showAgain?.Invoke();
    }

    protected override void OnDestroyed() => ResourceHelper.ReleaseUGuiImages(_possessionCostIcons);

    /// <summary>Shows each price in its fixed place, even a sold-out one: a player who taps where one pack is sold must not buy ten.</summary>
    private void SetPrices(List<OpenPackCostRecord> costs, SpritePool sprites)
    {
        var isSingle = costs.Count == 1;
        GameHelper.SetActive(_singleButtonRoot, isSingle);
        GameHelper.SetActive(_multiButtonRoot, !isSingle);
        if (isSingle)
        {
            _singleButton?.SetUI(costs[0], sprites);
            return;
        }

        var places = costs.Count == 2 ? _doubleButtonPositions : _tripleButtonPositions;
        for (var i = 0; i < _multiButtons.Length; i++)
        {
            var shown = i < costs.Count && i < places.Length;
            GameHelper.SetActive(_multiButtons[i], shown);
            if (!shown) continue;
            GameHelper.SetParentAndResetSRT(_multiButtons[i].Transform, places[i]);
            _multiButtons[i].SetUI(costs[i], sprites);
        }
    }

    private void Have(int place, long item, long count, SpritePool sprites)
    {
        if (place < _possessionCostIcons.Length) _possessionCostIcons[place].Sprite = sprites.GetItemIconSprite(item);
        if (place < _possessionCostLabels.Length) _possessionCostLabels[place].Text = $"{count:N0}";
        if (place < _possessionCostRoots.Length) GameHelper.SetActive(_possessionCostRoots[place], true);
    }
}
