using Client.Scripts;

namespace Client.Scenes.Fight;

/// <summary>Makes, loads and chooses effects. What is missing leaves its place empty.</summary>
public static partial class VFXHelper
{
    /// <summary>The kind of a change of power.</summary>
    public enum BuffType
    {
        Boost = 0, DamageShield = 1, Trigger = 2, Ability = 3,
    }

    public static string ToAttackVFXAssetName(int id) => "ef" + id;
    public static string ToAttackVFXAssetBundleName(int id) => "vfx/attacks/ef" + id;
    public static string ToAbilityVFXAssetBundleName(long id) => GameData.AbilityVFXTable?[id]?.AssetBundleName ?? "";

    public static BuffType ToBuffType(CommandAddPower.Reason reason) => reason switch
    {
        CommandAddPower.Reason.Trigger => BuffType.Trigger,
        CommandAddPower.Reason.Shield => BuffType.DamageShield,
        _ => BuffType.Ability,
    };

    public static GlintController? FireGlint(ModelFight model, string name, float delay = 0) => NotBuilt.Answer<GlintController>();
    public static T? NewVFX<T>(ModelFight model, string assetName) where T : VFXObjectBase => NotBuilt.Answer<T>();
    public static IEnumerator CoLoadVFX(ModelFight model, string assetName, string assetBundleName) => NotBuilt.Answer(CommandBase.End());
    public static IEnumerator CoFireCircleVFX(ModelFight model, CardNodes card) => NotBuilt.Answer(CommandBase.End());
    public static IEnumerator CoPlayingPowerBuffVFX(ModelFight model, CardNodes card, int value, BuffType type) => NotBuilt.Answer(CommandBase.End());
    public static string[] GetNamesShowVFXAbility(FightContext context, UnitContext unit, VFXTiming timing, IInduction[] inductions) => NotBuilt.Answer<string[]>([]);
    public static bool GetIsPlayingReitreVFX(FightContext context, UnitContext target, UnitContext source) => NotBuilt.Answer(false);
}
