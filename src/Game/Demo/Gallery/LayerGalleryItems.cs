using Client.Scenes.Menus;

namespace Sixfold.Game.Demo.Gallery;

public enum LayerGalleryItemsButtonId { None, Close, Clan, Lock }

/// <summary>One thing of each type, large and small: a tap on the small one shows its details. A clan's colours; the guide's marks over a button.</summary>
public sealed class LayerGalleryItems : LayerMenuButtons<ModelMenuBase, LayerGalleryItemsButtonId>
{
    [Scene] public long[] Things = [];
    [Scene] private UIItemEyeCatch[] _large = [];
    [Scene] private UIItemThumbnail[] _small = [];
    [Scene] private Label[] _names = [];
    [Scene] private ClanColorBG? _clanColours;
    [Scene] private OverlapIcon? _overlapIcon;
    private int _clan;
    private ModelItem? _tapped;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerGalleryItems>(s, from, "Gallery_Items");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        for (var i = 0; i < Things.Length; i++)
        {
            var thing = new ModelItem(Things[i], 1);
            _large[i].Setup(thing, Model!.GetItemKit());
            if (i < _small.Length) _small[i].Setup(thing, Model.GetItemKit(), () => _tapped = thing);
            if (i < _names.Length) _names[i].Text = thing.Name;
        }

        ShowClan(0);
        _overlapIcon!.Initialize(OverlapIcon.State.Close);
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _tapped = null;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == LayerGalleryItemsButtonId.Close) PushStateClose(s);
        else if (Clicked.Id == LayerGalleryItemsButtonId.Clan) ShowClan(_clan + 1);
        else if (Clicked.Id == LayerGalleryItemsButtonId.Lock) _overlapIcon!.UpdateState((OverlapIcon.State)(((int)_overlapIcon.CurrentState + 1) % 4));
        else if (_tapped != null && Interactable)
            LayerMenuItemDialog.Open(s, this, [new(_tapped)], new() { Title = "One of them", BackKey = DialogButtonId.Button1, Buttons = ["So it is"] });
        return StateStackResult.Yield;
    }

    private void ShowClan(int clan)
    {
        var all = GameData.ClanTable!.Records;
        _clan = clan % all.Count;
        _clanColours!.ChangeColor(all[_clan].Id);
    }
}

internal static class MadeUpItems
{
    [MadeUp("Gallery_Items")]
    private static void Items(StateStack s, IOpener from) => LayerGalleryItems.Open(s, from);
}
