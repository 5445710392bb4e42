using Client.Scenes.Menus;
using Plinth.Media.Middleware;

namespace Client.Scenes.FightResult;

/// <summary>Once more? Shows what it costs and what is left then. The first button agrees.</summary>
public sealed class LayerFightResultLoseRetryConfirmDialog : LayerMenuDialogBase
{
    [Scene] private Label? _costNum, _beforeUserStamina, _afterUserStamina;

    public int CostStamina { get; private set; }

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The result's screen.</param>
    /// <param name="price">In stamina.</param>
    public static Answer Open(StateStack s, IOpener from, int price) =>
        WayIn.Screen<LayerFightResultLoseRetryConfirmDialog>(s, from, "FightResult_LoseRetryConfirmDialog", from.Opener.Camera, price);

    /// <param name="argv">The result's model, the camera and the price.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize([(argv.SafeGetElementAt(0) as ModelMenuBase)?.ResultDialog, .. argv!.Skip(1)]);
        CostStamina = argv.SafeGetElementAt(2) as int? ?? 0;
        var stamina = StaminaHelper.GetStamina();
        _costNum?.Text = $"{CostStamina}";
        _beforeUserStamina?.Text = $"{stamina}";
        _afterUserStamina?.Text = $"{stamina - CostStamina}";
        CloseId = BackKeyId = DialogButtonId.Button2;
        Open();
    }

    public override void PlayClickedSE(DialogButtonId buttonId) => SoundManager.PlayCommon(buttonId == DialogButtonId.Button1 ? "decide_small" : "cancel");
}
