using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Offers to fill the stamina for gems. The first button agrees.</summary>
public sealed class LayerMenuRecoverStamina : LayerMenuDialogBase
{
    public enum RecoveryType { Gem, Item }

    /// <summary>Says that a fight needs more.</summary>
    [Scene] public SceneObject? StaminaShortageLabelObject;
    [Scene] public Label? RecoverAtGemCaptionLabel, RecoverAtGemNumLabel;
    /// <summary>The gems that one has, and what is left of them then.</summary>
    [Scene] private Label? _purseLabel;

    public ModelMenuBase? Model { get; private set; }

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
        if (RecoverAtGemCaptionLabel != null) RecoverAtGemCaptionLabel.Text = string.Format(GameData.GetLocalizedText("MENUS_RECOVERSTAMINA_BTNLABEL"), (gv.Instance?.My?.RecoverStaminaCount ?? 0) + 1);
        if (RecoverAtGemNumLabel != null) RecoverAtGemNumLabel.Text = string.Format(GameData.GetLocalizedText("MENUS_RECOVERSTAMINA_GEMCOUNT"), GameData.GetGemOfRecoverStamina());
        var (held, price) = (gv.Instance?.My?.TotalGem ?? 0, GameData.GetGemOfRecoverStamina());
        _purseLabel?.Text = held < price ? $"{held:N0}" : GameData.GetLocalizedTextWithFormat("MENUS_COUNT_LEFT", held, held - price);
    }
}
