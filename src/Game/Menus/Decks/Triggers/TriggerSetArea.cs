using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A button for each kind of trigger; the chosen one is lit.</summary>
public sealed class TriggerSetArea : Component
{
    /// <summary>The lights of the kinds, in the order of their numbers, from the first kind on.</summary>
    [Scene] private SceneObject[] _selectedObjects = [];

    public TriggerId ClickedId { get; private set; }
    public Action<TriggerId>? OnSelectCallback { get; set; }

    public void SetClickedId(int id) => SetClickedId((TriggerId)id);

    /// <summary>Chooses a kind without a sound. None changes nothing.</summary>
    public void SetClickedId(TriggerId id)
    {
        if (id == TriggerId.None) return;
        ClickedId = id;
        for (var i = 0; i < _selectedObjects.Length; i++) GameHelper.SetActive(_selectedObjects[i], i + 1 == (int)id);
        OnSelectCallback?.Invoke(id);
    }

    [SceneCall]
    private void OnClickedButton(string name)
    {
        var id = ModelMenuBase.ConvertStringToEnum<TriggerId>(name);
        if (id != TriggerId.None) SoundManager.PlayCommon("select");
        SetClickedId(id);
    }
}
