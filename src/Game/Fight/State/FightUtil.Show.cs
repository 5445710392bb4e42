using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>Cut-ins, power panels, cursors and names that commands and screens share. Nothing here changes the fight.</summary>
public static partial class FightUtil
{
    private static readonly Dictionary<ZoneId, string> ZoneNames = new()
    {
        [ZoneId.Library] = "FIGHT-ZONE-LIBRARY",
        [ZoneId.Hand] = "FIGHT-ZONE-HAND",
        [ZoneId.Soul] = "FIGHT-ZONE-SOUL",
        [ZoneId.Damage] = "FIGHT-ZONE-DAMAGE",
        [ZoneId.Trigger] = "FIGHT-ZONE-TRIGGER",
        [ZoneId.Drop] = "FIGHT-ZONE-DROP",
        [ZoneId.Bind] = "FIGHT-ZONE-BIND",
    };

    /// <summary>Empty for the field and all zones without a name.</summary>
    public static string ZoneIdToText(ZoneId zone, bool from) =>
        ZoneNames.TryGetValue(zone, out var name) ? GameData.GetLocalizedText(name) + (from ? GameData.GetLocalizedText("FIGHT-ZONE-FROM") : "") : "";

    public static AttackEffectRecord? UnitToAttackEffectRecord(UnitContext? unit) =>
        UnitContext.IsValid(unit) ? GameData.AttackEffectTable?.Records.Find(effect => effect.Id == unit.EffectId) : null;

    public static string UnitToAttackEffectName(UnitContext? unit) => UnitToAttackEffectRecord(unit)?.EffectName ?? "";
    public static string UnitToAttackSoundName(UnitContext? unit) => UnitToAttackEffectRecord(unit)?.EffectSound ?? "";

    /// <param name="mode">0 a sentinel, 1 a trigger, 2 a hit.</param>
    /// <param name="model">The fight.</param>
    /// <param name="unit">Who is shown.</param>
    /// <param name="player">Whose side it comes from.</param>
    public static IEnumerator SingleCutin(int mode, ModelFight model, UnitContext? unit, PlayerContext player)
    {
        model.HideZonePanel();
        if (mode == 0) FightVoicePlay(model.Context.NonTurnPlayer, "PerfectGuard");
        var layer = OpenCutin(model);
        if (layer != null)
        {
            layer.SetupCutin(player, (LayerCutin.Order)(mode + 2), unit);
            model.EnqueueOverlay(default);
            yield return Wait.Until(model, "a cut-in", () => !layer.IsPlaying);
        }
        model.ShowZonePanel();
    }

    internal static LayerCutin? OpenCutin(ModelFight model)
    {
        var layer = model.IsBoardCovered ? null : model.GetLayer<LayerCutin>("Fight_Cutin");
        if (layer == null) return null;
        layer.Initialize([model]);
        GameHelper.SetActive(layer, true);
        model.SetFocusLayer(layer);
        return layer;
    }

    public static void ShowBattlePower(UnitContext offence, UnitContext defence, UnitContext? booster)
    {
        Show(offence.Player!, [offence, booster]);
        Show(defence.Player!, [defence]);

        static void Show(PlayerContext player, UnitContext?[] units)
        {
            var panel = player.UIContext?.BattlePower;
            if (panel == null || panel.IsActive) return;
            panel.Setup(player, units);
            GameHelper.SetActive(panel, true);
        }
    }

    public static void HideBattlePower(FightContext context)
    {
        foreach (var player in context.Players)
        {
            var panel = player.UIContext?.BattlePower;
            panel?.Reset();
            GameHelper.SetActive(panel, false);
        }
    }

    public static void SetCircleCursor(CircleController? circle, ModelFight model)
    {
        if (circle == null) return;
        if (circle.CircleCursor == null && model.NewObject("SelectCircleEffect") is var cursor && cursor != null)
        {
            circle.SetCircleCursor(cursor);
            GameHelper.SetParentAndResetSRT(cursor.Transform, circle.CircleCursorSlot);
        }
        GameHelper.SetActive(circle.CircleCursor, true);
    }

    public static void ResetCircleCursor(CircleController? circle, ModelFight model)
    {
        var cursor = circle?.CircleCursor;
        if (cursor == null) return;
        GameHelper.SetActive(cursor, false);
        model.DelObject(cursor);
        circle!.SetCircleCursor(null);
    }

    public static void ResetAllCircleCursor(ModelFight model, PlayerContext player)
    {
        for (var circle = CircleId.S; circle <= CircleId.R5; circle++) ResetCircleCursor(player.GetCircleController(circle), model);
    }
}
