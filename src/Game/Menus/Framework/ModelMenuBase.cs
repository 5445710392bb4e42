using Client.Scripts;
using Plinth.Devices;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What all screens of a menu scene share: its bars, its pictures, the last answer, and where a screen wants to go next.</summary>
public partial class ModelMenuBase : SceneModel
{
    private ItemKit? _itemKit;
    private bool _shouldGC;

    /// <summary>The scene frame that owns this model.</summary>
    public SceneMenuBase? Scene { get; internal set; }
    [Scene] public MenuScenes CurrentMenuScene { get; protected set; }

    public TextureMap TextureMap { get; } = new();
    public SpritePool SpritePool { get; } = new();
    public SceneLayerMap LoadedLayerMap { get; } = new();
    public Dictionary<int, Gesture> Gestures { get; } = [];
    public UIMenuHeader? MenuHeader { get; set; }
    public UIMenuFooter? MenuFooter { get; set; }
    public ResultMenuDialog ResultDialog { get; set; } = new();
    public bool IsDelete { get; set; }

    public MenuScenes NextScene { get; set; }
    public MenuScenes PrevScene { get; set; }
    /// <summary>Where a screen asked to go. Its opener goes there once the screen has closed.</summary>
    public MenuTransitionData? MenuTransitionData { get; set; }
    /// <summary>What the scene was given, or a screen left for its opener.</summary>
    public Parcel? Parcel { get; set; }

    /// <summary>A screen was destroyed: what it held is collected some ticks later.</summary>
    public bool ShouldGC { get => _shouldGC; set => (_shouldGC, GCFrameCounter) = (value, 0); }
    public int GCFrameCounter { get; set; }

    public DialogButtonId ResultDialogButtonId => ResultDialog.ResultDialogButtonId;
    public int ResultDialogSelectId => ResultDialog.ResultDialogSelectId;
    public string ResultInputDialogText => ResultDialog.ResultInputDialogText;
    public string ResultInputDialogText2 => ResultDialog.ResultInputDialogText2;

    internal Opener OpenerFor(SceneLayerBase layer) => new(layer, LoadedLayerMap, ResultDialog, UICamera, this);

    public DateTime CurrentTime => Director.CurrentTime;
    public long TotalGem => gv.Instance?.My?.TotalGem ?? 0;

    public ItemKit GetItemKit() => _itemKit ??= new(this);

    /// <summary>The pictures of cards, which all scenes share.</summary>
    public IllustKit? GetIllustKit() => IllustManager.Kit;
    public bool HasCardIllust(long id) => GetCardIllust(id) != null;
    public Texture? GetCardIllust(long id) => GetIllustKit()?.GetCardTextureWithUnitId(id);

    /// <summary>Takes out the parcel's contents, if they are of exactly this type.</summary>
    public T? Take<T>() where T : class
    {
        if (Parcel?.IsType(typeof(T)) != true) return null;
        var contents = Parcel.Open<T>();
        Parcel = null;
        return contents;
    }

    /// <summary>Where a closed screen wants to go, whether it left data or only a parcel; null if it stays here.</summary>
    public MenuTransitionData? TakeWay()
    {
        var way = MenuTransitionData ?? (Parcel?.Contents == null ? null : new(Parcel));
        (MenuTransitionData, Parcel) = (null, null);
        return way;
    }

    /// <summary>The place that a button of the footer leads to.</summary>
    public MenuScenes GetMenuFooterScene(int clickedId) => (MenuFooterButtonId)clickedId switch
    {
        MenuFooterButtonId.FightReception => MenuScenes.FightReception,
        MenuFooterButtonId.Card => MenuScenes.CardMenu,
        MenuFooterButtonId.MyRoom => MenuScenes.MyRoom,
        MenuFooterButtonId.Shop => MenuScenes.OpenPack,
        _ => MenuScenes.Home,
    };

    /// <summary>An unknown name counts as 0, the enumeration's None.</summary>
    public static TEnum ConvertStringToEnum<TEnum>(string? id) where TEnum : struct, Enum => Enum.TryParse<TEnum>(id, out var value) ? value : default;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        SpritePool.Clear();
        TextureMap.Clear();
        LoadedLayerMap.Clear();
    }
}
