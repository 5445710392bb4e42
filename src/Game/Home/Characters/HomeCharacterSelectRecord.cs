using System.Globalization;
using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A character who can be placed at home.</summary>
public sealed class HomeCharacterSelectRecord : CircularRecordMenu
{
    private ModelItem? _item;

    public HomeCharacterSelectRecord(long id, ItemKit? itemKit, Action<long>? clickEntityCallback)
    {
        (Id, ItemKit, ClickEntityCallback, Record) = (id, itemKit, clickEntityCallback, GameData.HomeSkinTable?[id]);
        PrefabKey = nameof(HomeCharacterSelectEntity);
        var key = id.ToString(CultureInfo.InvariantCulture);
        IsNew = HasSkin && GameData.GetHomeCharacterSelectData(key, true);
        if (IsNew) GameData.SetHomeCharacterSelectData(key, false);
    }

    public long Id { get; }
    public HomeSkinRecord? Record { get; }
    public ItemKit? ItemKit { get; }
    public Action<long>? ClickEntityCallback { get; }
    public ModelItem ModelItem => _item ??= new(Id, 1);
    /// <summary>The player has picked the character in this visit.</summary>
    public bool IsSelected { get; set; }
    /// <summary>The character stands there now.</summary>
    public bool IsSet { get; set; }
    /// <summary>The player owns the character, and hasn't seen it in the list yet.</summary>
    public bool IsNew { get; }
    public bool HasSkin => Record != null && gv.Instance?.UserHomeSkinList?.Exists(skin => skin.HomeSkinId == Id) == true;
    public int IndividualId => Record?.IndividualId ?? 0;
    public int Category => Record?.Category ?? 0;

    /// <summary>An unreadable date counts as past.</summary>
    public DateTime ReleaseDate => Periods.Date(Record?.StartDate ?? "") ?? DateTime.MinValue;
}

/// <summary>A fighter's window: it shows whether the fighter is at home now, selected, new, or not owned yet.</summary>
public sealed class HomeCharacterSelectEntity : CircularEntityMenu
{
    /// <summary>The skins that fighters can wear, and a picture of each.</summary>
    [Scene] public long[] Skins = [];
    [Scene] public Sprite[] Pictures = [];
    [Scene] public Image? Figure;
    [Scene] public Label? NameLabel;
    [Scene] public SceneObject? SetCursor, SelectCursor, NewRoot, LockRoot;

    private HomeCharacterSelectRecord? _record;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not HomeCharacterSelectRecord record) return;
        _record = record;
        Figure?.Sprite = Pictures.ElementAtOrDefault(Array.IndexOf(Skins, record.Record?.CharacterSkinId ?? 0));
        // A fighter whom the player doesn't own yet is only a silhouette behind the curtain.
        Figure?.Color = record.HasSkin ? Color.White : new(0.17f, 0.11f, 0.3f);
        NameLabel?.Text = record.ModelItem.Name;
        GameHelper.SetActive(SetCursor, record.IsSet);
        GameHelper.SetActive(NewRoot, record is { IsNew: true, IsSet: false });
        GameHelper.SetActive(LockRoot, !record.HasSkin);
        Tick();
    }

    public override void Tick() => GameHelper.SetActive(SelectCursor, _record?.IsSelected == true);

    public override void Reset()
    {
        base.Reset();
        _record = null;
    }

    [SceneCall]
    private void OnEntityClicked()
    {
        if (_record is { } record) record.ClickEntityCallback?.Invoke(record.Id);
    }
}
