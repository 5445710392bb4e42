using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Gems and fights, before and after. The second answer agrees.</summary>
public sealed class LayerHomeRecoverFightCountUseItemDialog : LayerMenuDialogBase
{
    /// <summary>Shown as content/texts/fixed.txt says.</summary>
    public const string RecoveryFightCountFormat = "{0}（+{1}）";

    [Scene] private Image? _itemIcon;
    [Scene] private Label? _itemName, _beforeItemCount, _afterItemCount, _fightCountLabel, _beforeFightCount, _afterFightCount;

    /// <param name="argv">Answer, camera, what is paid with, its picture, and the grade.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var (id, grade) = ((long)argv.SafeGetElementAt(2)!, (FightersGradeData)argv.SafeGetElementAt(4)!);
        var (gems, price) = (gv.Instance?.My?.TotalGem ?? 0, GameData.GetGemOfRecoverCharacterFightLimit(grade.RecoverCount));
        TitleLabel?.Text = GameData.GetLocalizedText("HOME_CHARACTERFIGHT_RECOVER_DIALOG_TITLE");
        BodyLabel?.Text = GameData.GetLocalizedTextWithFormat("HOME_CHARACTERFIGHT_RECOVER_DIALOG_CONFIRM", price, grade.MaxCount).Replace("\\n", "\n");
        _itemIcon?.Sprite = argv.SafeGetElementAt(3) as Sprite;
        _itemName?.Text = GameData.GetItemName(GameData.ItemObjectIdToItemType(id), id);
        _beforeItemCount?.Text = $"{gems:N0}";
        _afterItemCount?.Text = $"{gems - price:N0}";
        _fightCountLabel?.Text = GameData.GetLocalizedText("HOME_CHARACTERFIGHT_RECOVER_DIALOG_FIGHT_COUNT_LABEL");
        _beforeFightCount?.Text = $"{grade.RestrictionCount}";
        _afterFightCount?.Text = string.Format(RecoveryFightCountFormat, grade.MaxCount, grade.MaxCount);
        SetButton(GameData.GetLocalizedText("HOME_MENULIST_USEITEM_DIALOG_CANCEL"), GameData.GetLocalizedText("HOME_MENULIST_USEITEM_DIALOG_OK"));
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, 0.15f);
        Fsm.Push(StateInit_);
    }
}
