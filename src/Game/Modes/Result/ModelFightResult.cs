using Client.Scenes.Fight;
using Client.Scenes.Menus;

namespace Client.Scenes.FightResult;

/// <summary>What the result scene is told of the fight before it.</summary>
public sealed partial class ModelFightResult : ModelMenuBase
{
    static ModelFightResult() => World.Resetting += () => (CollectedFightData, FightSettingData) = (null, null);

    public static CollectedData? CollectedFightData { get; private set; }
    public static SettingData? FightSettingData { get; private set; }

    public static void SetCollectedFightData(CollectedData? data) => CollectedFightData = data;
    public static void SetFightSettingData(SettingData? settings) => FightSettingData = settings;
}
