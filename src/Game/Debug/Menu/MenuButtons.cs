namespace Client.Scenes.DebugMenu;

/// <summary>Switches to another server environment. Hidden without one.</summary>
public sealed class EnvButtonController : Component, IModelReceptor<ModelDebugMenu>
{
    [Scene] private Button? _button;
    [Scene] private Label? _label;
    [Scene] private int _index;

    public ModelDebugMenu? Model { get; private set; }
    public Button? Button => _button;
    public Label? Label => _label;
    public int Index => _index;

    public void SetModel(ModelDebugMenu? model) => Model = model;

    protected override void OnStart()
    {
        var name = _index < 0 ? null : Director.GetEnvironmentName(_index);
        if (string.IsNullOrEmpty(name)) Object.Active = false;
        else if (_label != null) _label.Text = name.ReplaceLineEndings("");
    }

    protected override void OnFrame()
    {
        if (_button != null) _button.Interactable = Director.EnvironmentIndex != _index;
    }
}

/// <summary>Turns to a page of the board.</summary>
public sealed class PageButtonController : Component, IModelReceptor<ModelDebugMenu>
{
    [Scene] private Button? _button;
    [Scene] private int _page;

    public ModelDebugMenu? Model { get; private set; }
    public Button? Button => _button;
    public int Page => _page;

    public void SetModel(ModelDebugMenu? model) => Model = model;

    protected override void OnFrame()
    {
        if (_button != null && Model != null) _button.Interactable = Model.CurrentPage != _page;
    }
}
