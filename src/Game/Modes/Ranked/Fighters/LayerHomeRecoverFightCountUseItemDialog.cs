using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Gems and fights, before and after. The second button agrees.</summary>
public sealed class LayerHomeRecoverFightCountUseItemDialog : LayerMenuDialogBase
{
    /// <summary>The number of fights left, in the format that content/texts/fixed.txt prescribes.</summary>
    public const string RecoveryFightCountFormat = "{0}（+{1}）";

    private const string HomeMenuListUseItemDialogTitle = "HOME_CHARACTERFIGHT_RECOVER_DIALOG_TITLE",
        HomeMenuListUseItemDialogConfirm = "HOME_CHARACTERFIGHT_RECOVER_DIALOG_CONFIRM";
    private const string HomeMenuListUseItemDialogFightCountLabel = "HOME_CHARACTERFIGHT_RECOVER_DIALOG_FIGHT_COUNT_LABEL";
    private const string HomeMenuListUseItemDialogCancel = "HOME_MENULIST_USEITEM_DIALOG_CANCEL",
        HomeMenuListUseItemDialogOk = "HOME_MENULIST_USEITEM_DIALOG_OK";

    [Scene] private Image? _itemIcon;
    [Scene] private Label? _itemName, _beforeItemCount, _afterItemCount, _fightCountLabel, _beforeFightCount, _afterFightCount;

    public static Answer Open(StateStack s, IOpener from, long currencyId, FightersGradeData grade) =>
        WayIn.Dialog<LayerHomeRecoverFightCountUseItemDialog>(
            s, from, "Home_RecoverFightCountUseItemDialog", currencyId, GameData.ItemIdToSprite(currencyId, true), grade);

    /// <param name="argv">Answer, camera, the currency, its picture, and the grade.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var (id, grade) = ((long)argv.SafeGetElementAt(2)!, (FightersGradeData)argv.SafeGetElementAt(4)!);
        var (gems, price) = (gv.Instance?.My?.TotalGem ?? 0, GameData.GetGemOfRecoverCharacterFightLimit(grade.RecoverCount));
        TitleLabel?.Text = GameData.GetLocalizedText(HomeMenuListUseItemDialogTitle);
        BodyLabel?.Text = GameData.GetLocalizedTextWithFormat(HomeMenuListUseItemDialogConfirm, price, grade.MaxCount).Replace("\\n", "\n");
        _itemIcon?.Sprite = argv.SafeGetElementAt(3) as Sprite;
        _itemName?.Text = GameData.GetItemName(GameData.ItemObjectIdToItemType(id), id);
        _beforeItemCount?.Text = $"{gems:N0}";
        _afterItemCount?.Text = $"{gems - price:N0}";
        _fightCountLabel?.Text = GameData.GetLocalizedText(HomeMenuListUseItemDialogFightCountLabel);
        _beforeFightCount?.Text = $"{grade.RestrictionCount}";
        _afterFightCount?.Text = GameData.GetFixedText(string.Format(RecoveryFightCountFormat, grade.MaxCount, grade.MaxCount));
        SetButton(GameData.GetLocalizedText(HomeMenuListUseItemDialogCancel), GameData.GetLocalizedText(HomeMenuListUseItemDialogOk));
        Open();
    }
}
