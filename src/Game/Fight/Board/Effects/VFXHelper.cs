using Client.Scripts;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Makes, loads and chooses effects. Missing ones are left out.</summary>
public static partial class VFXHelper
{
    /// <summary>The kind of a change of power.</summary>
    public enum BuffType
    {
        Boost = 0, DamageShield = 1, Trigger = 2, Ability = 3,
    }

    private static readonly HashSet<string> Missing = [];

    static VFXHelper() => World.Resetting += Missing.Clear;

    public static string ToAttackVFXAssetName(int id) => "ef" + id;
    public static string ToAttackVFXAssetBundleName(int id) => "vfx/attacks/ef" + id;
    public static string ToAbilityVFXAssetBundleName(long id) => GameData.AbilityVFXTable?[id]?.AssetBundleName ?? "";

    public static string ToAttackVFXName(UnitContext unit) => GameData.AttackVFXTable?[unit.EffectId]?.Name ?? "";
    /// <summary>The name without the suffix for its part or variant.</summary>
    public static string ToRemoveSubFolder(string assetName) => assetName.Split('.', '_', '@')[0];

    public static BuffType ToBuffType(CommandAddPower.Reason reason) => reason switch
    {
        CommandAddPower.Reason.Trigger => BuffType.Trigger,
        CommandAddPower.Reason.Shield => BuffType.DamageShield,
        _ => BuffType.Ability,
    };

    /// <summary>The first digits are the clan's; the last one marks the rarest cards.</summary>
    public static string ToCircleTopName_(UnitContext unit) => $"ci{unit.Clan:D2}{(unit.Rarity == 4 ? 1 : 0)}";

    /// <summary>Particles that remove themselves.</summary>
    public static GlintController? FireGlint(ModelFight model, string name, float delay = 0)
    {
        var glint = model.Context.WillSkipActing || model.IsBoardCovered ? null : Take<GlintController>(model, name);
        if (glint == null) return null;
        glint.Delay = delay;
        foreach (var canvas in glint.UICanvases) canvas.Camera = model.UICamera;
        if (glint.Glint != null) glint.Glint.Speed = model.Context.TimeScale;
        GameHelper.SetActive(glint, true);
        glint.Object.GetOrAdd<GlintEnd>().Begin(model, glint);
        return glint;
    }

    /// <summary>The caller sets it up and shows it.</summary>
    public static T? NewVFX<T>(ModelFight model, string assetName) where T : VFXObjectBase =>
        model.Context.WillSkipActing ? null : Take<T>(model, assetName);

    /// <summary>Fights also run on boards without a screen. Effects can't be shown there, and missing ones aren't reported.</summary>
    private static bool IsSeen(ModelFight model) => model.MainLayerContext?.P1.Root3D != null;

    /// <summary>Null if there is none, which is logged once per name.</summary>
    private static T? Take<T>(ModelFight model, string name) where T : Component
    {
        if (!model.ContainsPrefab(name) && IsSeen(model) && Missing.Add(name)) Log.Warn($"There is no effect '{name}'");
        return model.NewObjectAsComponent<T>(name);
    }

    public static IEnumerator CoLoadVFX(ModelFight model, string assetName, string assetBundleName)
    {
        if (!IsSeen(model) || model.ContainsPrefab(assetName)) yield break;
        yield return AssetBundleManager.CoTakeAll(assetBundleName, assets =>
        {
            foreach (var template in assets.OfType<SceneObject>()) model.AddPrefab(template);
        });
    }

    /// <summary>A card has landed on a circle.</summary>
    public static IEnumerator CoFireCircleVFX(ModelFight model, CardNodes card)
    {
        if (model.Context.WillSkipActing || !card.IsDrawn || card.Unit == null) yield break;
        var name = ToCircleTopName_(card.Unit);
        yield return CoLoadVFX(model, name, "vfx/circles/" + name);
        Show(model, name, card);
        Show(model, card.IsSpearhead ? "spearhead_bottom" : "rearguard_bottom", card);
    }

    /// <summary>The number that a card gains or loses.</summary>
    public static IEnumerator CoPlayingPowerBuffVFX(ModelFight model, CardNodes card, int value, BuffType type)
    {
        if (model.Context.WillSkipActing || !card.OnCircle) yield break;
        var (name, cue, seconds) = type switch
        {
            BuffType.DamageShield => ("damage_shield", "damage_shield", 0.1f),
            BuffType.Boost => ("boost_up", "power_up", 0.08f),
            BuffType.Trigger => ("power_buff", "power_up", 0.35f),
            _ => ("power_buff", "power_up", 0),
        };
        SoundManager.PlayFight(cue);
        var effect = NewVFX<VFXPowerBuffObject>(model, name);
        if (effect == null) yield break;
        effect.Setup(model, card, value);
        GameHelper.SetActive(effect, true);
        if (seconds > 0) yield return SharedCoroutines.WaitForSeconds(seconds / card.TimeScale);
    }

    private static void Show(ModelFight model, string name, CardNodes card)
    {
        var effect = NewVFX<VFXCardObject>(model, name);
        if (effect == null) return;
        effect.Setup(model, card);
        GameHelper.SetActive(effect, true);
    }
}
