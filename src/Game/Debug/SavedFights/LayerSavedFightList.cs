using Client.Scenes.Fight;

namespace Client.Scenes.DebugMenu;

/// <summary>Lists saved fights; resumes one, from its binary form or its text, or deletes it.</summary>
public sealed class LayerSavedFightList : LayerWorkshop<ModelDebugMenu, LayerSavedFightList.ButtonId>
{
    public enum ButtonId { None, Exit }

    private const int OpenBinary = 1, OpenText = 2, Delete = 3;
    private const float Away = -640;

    [Scene] public SavedFightViewer? Viewer;
    [Scene] public Transform? PanelTransform;
    [Scene] public TextField? InputField;
    [Scene] public SceneObject? EmptyNote;

    /// <summary>All saved fights, whatever the filter shows.</summary>
    public string[] Files { get; private set; } = [];

    protected override StateStackDelegate First => SqStateInit;

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        Viewer?.ResetSelectedSaveData();
    }

    public void EnterTransition(float t)
    {
        if (PanelTransform != null) PanelTransform.AnchoredPosition = PanelTransform.AnchoredPosition with { X = float.Lerp(Away, 0, t) };
    }

    public void LeaveTransition(float t) => EnterTransition(1 - t);

    /// <summary>Names that contain every word.</summary>
    public static string[] Filter(string[] files, string text)
    {
        var words = text.Split(' ', '\u3000');
        return Array.Exists(words[1..], word => word == "")
            ? []
            : [.. files.Where(file => Array.TrueForAll(words, FileHelper.GetFileNameWithoutExtension(file).Contains))];
    }

    /// <summary>Sorted paths of the binary files, including those of which only the text is left.</summary>
    public static string[] Find(string root)
    {
        if (!Directory.Exists(root)) return [];
        var saves = Directory.EnumerateFiles(root, "*" + GameData.FightSaveDataExt, SearchOption.AllDirectories).Select(FileHelper.NormalizePath);
        var texts = Directory.EnumerateFiles(root, "*" + GameData.FightJsonDataExt, SearchOption.AllDirectories)
            .Select(path => FileHelper.GetPathNameWithoutExtension(FileHelper.NormalizePath(path)));
        return [.. saves.Concat(texts).Distinct().Where(GameData.IsSaveDataPath).Order(StringComparer.Ordinal)];
    }

    [SceneCall] private void OnChangeEdit(string text) => Viewer?.SetRecords(Filter(Files, text));

    private StateStackResult SqStateInit(StateStack s)
    {
        s.Pull();
        s.Push(SqStateIdle);
        s.Push(SqStateGetListFromStorage);
        s.Push(ScriptedFights.CoLayOut());
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateGetListFromStorage(StateStack s)
    {
        Files = Find(GameData.FightDebugSaveDataRoot);
        Viewer?.SetRecords(Files);
        GameHelper.SetActive(EmptyNote, Files.Length == 0);
        if (InputField != null) InputField.Text = "";
        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (Viewer == null) return StateStackResult.Yield;
        var path = Viewer.SelectedSaveData;
        if (Clicked.Id == ButtonId.Exit)
        {
            Viewer.ClearRecords();
            PullLayer();
        }
        else if (Clicked.Id == ButtonId.None && path != "" && Viewer.SelectedAction is OpenBinary or OpenText)
        {
            s.Push(SqStateOpenSavedFile);
            s.Label = Viewer.SelectedAction == OpenBinary ? path : path + GameData.FightJsonDataExt;
        }
        else if (Clicked.Id == ButtonId.None && path != "" && Viewer.SelectedAction == Delete)
        {
            FileHelper.SafeDeleteFile(path);
            FileHelper.SafeDeleteFile(path + GameData.FightJsonDataExt);
            s.Push(SqStateGetListFromStorage);
        }
        else Viewer.Tick();

        return StateStackResult.Yield;
    }

    private StateStackResult SqStateOpenSavedFile(StateStack s)
    {
        if (!s.Began) return StateStackResult.Yield;
        ModelFight.SetSettingData(new(s.Label));
        SharedStateDelegates.PushStateTransition(s, "Fight", 0.25f);
        return StateStackResult.Yield;
    }
}
