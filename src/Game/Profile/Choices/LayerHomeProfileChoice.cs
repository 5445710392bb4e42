using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerHomeProfileChoiceButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeProfileChoiceButtonId { None, OK, Close, Select, FirstTab, SecondTab }

/// <summary>Chooses what is worn on the card. Anything the player doesn't own shows how to earn it.</summary>
public abstract class LayerHomeProfileChoice : LayerMenuButtons<ModelMenuBase, LayerHomeProfileChoiceButtonId>
{
    [Scene] private CircularViewerScroll? _list;
    [Scene] private Label? _nowLabel, _emptyLabel;
    [Scene] private SceneObject? _firstLight, _secondLight;

    public long SelectedId { get; private set; }
    public bool IsSecondTab { get; private set; }

    protected abstract gv.ConfigKind Kind { get; }
    /// <summary>What is on the card now.</summary>
    protected abstract long Worn { get; }

    /// <summary>The things on the tab, in the order in which they are shown.</summary>
    protected abstract IEnumerable<ProfileThing> Things();
    protected abstract string NameOf(long id);
    protected abstract void ShowNow(long id);
    protected abstract void PushStateExplain(StateStack s, long id);

    protected override (CircularViewerScroll? List, LayerHomeProfileChoiceButtonId Row) Rows => (_list, ButtonId.Select);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        SelectedId = Worn;
        ShowTab(false);
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
    }

    protected void ShowList()
    {
        var things = Things().ToArray();
        _list?.SetRecords(things);
        GameHelper.SetActive(_emptyLabel, things.Length == 0);
        Choose(SelectedId);
    }

    private void ShowTab(bool second)
    {
        IsSecondTab = second;
        GameHelper.SetActive(_firstLight, !second);
        GameHelper.SetActive(_secondLight, second);
        ShowList();
    }

    private void Choose(long id)
    {
        SelectedId = id;
        foreach (var thing in _list!.Records.Cast<ProfileThing>()) thing.Select(thing.Id == id);
        _nowLabel?.Text = NameOf(id);
        ShowNow(id);
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        var clicked = Clicked.Id;
        if (clicked == ButtonId.None)
        {
            PushStateClickedBars(s);
            return StateStackResult.Yield;
        }

        SoundManager.PlayCommon(clicked switch { ButtonId.Close => "cancel", ButtonId.OK => "decide_small", _ => "select" });
        switch (clicked)
        {
            case ButtonId.OK when SelectedId != Worn: s.Push(CoWear(s)); break;
            case ButtonId.OK or ButtonId.Close: PushStateClose(s); break;
            case ButtonId.FirstTab when IsSecondTab: ShowTab(false); break;
            case ButtonId.SecondTab when !IsSecondTab: ShowTab(true); break;
            case ButtonId.Select when _list!.GetRecordAt(_list.SelectedIndex) is ProfileThing thing:
                if (thing.IsOwned) Choose(thing.Id);
                else PushStateExplain(s, thing.Id);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>If the server refuses, nothing changes on the card and the choice stays open.</summary>
    private IEnumerator CoWear(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestChangeConfigApi(level, [(int)Kind], [SelectedId]));
        if (s.Error == 0) PushStateClose(s);
    }
}
