using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Offers to refill the stamina: the first button pays with gems, the third one drinks a tea if the player has any.</summary>
public sealed class LayerMenuRecoverStamina : LayerMenuDialogBase
{
    public enum RecoveryType { Gem, Item }

    /// <summary>Says that a fight needs more.</summary>
    [Scene] public SceneObject? StaminaShortageLabelObject;
    [Scene] public Label? RecoverAtGemCaptionLabel, RecoverAtGemNumLabel;
    /// <summary>The player's gems, and what would be left of them.</summary>
    [Scene] private Label? _purseLabel;

    /// <summary>How much stamina there is, and when it will be full by itself.</summary>
    [Scene] private Label? _lightLabel;
    [Scene] private Button? _teaButton;
    [Scene] private Label? _teaLabel;
    [Scene] private Image? _teaIcon;
    [Scene] public float Height, HeightWithTea;

    public ModelMenuBase? Model { get; private set; }

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="isShort">The dialog says that a fight needs more.</param>
    public static Answer Open(StateStack s, IOpener from, bool isShort) =>
        WayIn.Dialog<LayerMenuRecoverStamina>(s, from, "Menus_RecoverStamina", from.Opener.Model, isShort);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Model = argv.SafeGetElementAt(2) as ModelMenuBase;
        GameHelper.SetActive(StaminaShortageLabelObject, argv.SafeGetElementAt(3) is true);
        SetUi_();
        Open();
    }

    private void SetUi_()
    {
        var (stamina, most) = (StaminaHelper.GetStamina(), gv.Instance?.My?.MaxStamina ?? 0);
        // A refill for a full lantern: the game has miscounted, and shows no number.
        _lightLabel?.Text = stamina >= most
            ? ""
            : GameData.GetLocalizedTextWithFormat("MENUS_RECOVERSTAMINA_LIGHT", stamina, most, TimeTexts.Wait(StaminaHelper.GetTimeUpToFull()));
        ShowTea();
        if (RecoverAtGemCaptionLabel != null)
            RecoverAtGemCaptionLabel.Text = string.Format(
                GameData.GetLocalizedText("MENUS_RECOVERSTAMINA_BTNLABEL"), (gv.Instance?.My?.RecoverStaminaCount ?? 0) + 1);
        if (RecoverAtGemNumLabel != null)
            RecoverAtGemNumLabel.Text = string.Format(GameData.GetLocalizedText("MENUS_RECOVERSTAMINA_GEMCOUNT"), GameData.GetGemOfRecoverStamina());
        var (held, price) = (gv.Instance?.My?.TotalGem ?? 0, GameData.GetGemOfRecoverStamina());
        _purseLabel?.Text = PurseText.Left(held, price);
    }

    private void ShowTea()
    {
        var tea = StaminaHelper.FindTea();
        GameHelper.SetActive(_teaButton, tea != null);
        var shortage = StaminaShortageLabelObject != null && StaminaShortageLabelObject.Active ? StaminaShortageLabelObject.Transform.Size.Y : 0;
        FrameTransform?.Resize(FrameTransform.Size.X, (tea != null ? HeightWithTea : Height) + shortage);
        if (tea == null) return;
        _teaIcon?.Sprite = Model?.SpritePool.GetItemIconSprite(tea.ItemId);
        _teaLabel?.Text = GameData.GetLocalizedTextWithFormat(
            "MENUS_RECOVERSTAMINA_TEA", new ModelItem(tea.ItemId, 1).Name, tea.RecoverStaminaAmount,
            GameData.GetItemPossessionCount(tea.ItemId, (int)gv.ItemType.Item));
    }
}
