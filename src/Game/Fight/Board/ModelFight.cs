using Client.Scripts;

namespace Client.Scenes.Fight;

/// <summary>What every part of a fight's presentation can reach: the cards on the board, the camera, the widgets, the room.</summary>
public sealed partial class ModelFight : SceneModel
{
    private static SettingData? _settingData;

    static ModelFight() => World.Resetting += ClearSettingData;

    public FightContext Context = null!;
    public LayerMainContext? MainLayerContext;
    public LogManager LogManager { get; } = new();
    public IllustKit? IllustKit => IllustManager.Kit;
    public List<IllustHandle> IllustHandles { get; } = [];

    public Parcel? Parcel { get; private set; }
    public LastBlow? LastBlow { get; set; }
    /// <summary>Guards in front rows that attacks have beaten.</summary>
    public List<(int Turn, PlayerContext Player, string Name)> FallenGuards { get; } = [];

    /// <summary>The fight that a menu has prepared; the scene takes it from here.</summary>
    public static SettingData? GetSettingData() => _settingData;
    public static void SetSettingData(SettingData? settings) => _settingData = settings;
    public static void ClearSettingData() => _settingData = null;

    public void SetParcel(Parcel? parcel) => Parcel = parcel;
    public void Setup(SettingData? settings) => Context.Setup(settings ?? _settingData ?? throw new InvalidOperationException("No fight was prepared"));
}
