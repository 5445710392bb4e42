namespace Client.DataModel.Tables;

/// <summary>A system dialog by name: texts, buttons and size.</summary>
public sealed class DialogPresetRecord : MasterRecord<string>
{
    public bool UseTextId;
    public string Lang = "";
    public string Caption = "";
    public string[] Descriptions = ["", ""];
    [Member(typeof(DialogFormat))] public int Format;
    public string[] Buttons = ["", "", ""];
    public int BackId;
    public int CloseId;

    public string Description => Descriptions[0];
    public bool HasClose => CloseId >= 0;
    /// <summary>The dialog asks nothing and closes by itself.</summary>
    public bool IsNote => !HasClose && BackId < 0 && Buttons[0].Length == 0;
    /// <summary>The buttons end at the first empty one.</summary>
    public string[] ShownButtons => [.. Buttons.TakeWhile(text => text != "")];
}

public sealed class DialogPresetTable : MasterTable<string, DialogPresetRecord>;
