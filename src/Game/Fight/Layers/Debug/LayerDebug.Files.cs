using Slack;

namespace Client.Scenes.Fight;

/// <summary>
/// The pages that write the fight to files: a save, and a report that can include one.
/// The developer types the file's name, so both check it first.
/// </summary>
public sealed partial class LayerDebug
{
    /// <summary>The name of a file if none was typed.</summary>
    private static string Moment => $"{Clock.Now:yyMMddHHmmss}";

    private StateStackResult SqStateIdle_Save(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            ShowPage(SaveCanvas);
            if (DataNameInputField != null) DataNameInputField.Text = Moment;
            if (DataPathLabel != null) DataPathLabel.Text = GameData.FightDebugSaveDataRoot + "/";
            return StateStackResult.Yield;
        }

        if (IsFightOver || Context!.HasErrorOccurred) s.Pull();
        else if (s.Extra is LayerNotice.Handle { Closed: false }) return StateStackResult.Yield;
        else if (IsLeaving) s.Pull();
        else if (Model!.SelectedMenuButtonId == MenuButtonId.Save && IsName(s, DataNameInputField)) s.Swap(CoStateSave(DataNameInputField?.Text ?? ""));
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle_Slack(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            ShowPage(SlackCanvas);
            if (Description is var report && report != null && report.Text == "") report.Text = SlackUtility.MakeHeader();
            if (Title is var title && title != null && title.Text == "") title.Text = Moment;
            return StateStackResult.Yield;
        }

        if (!IsFightOver && s.Extra is LayerNotice.Handle { Closed: false }) return StateStackResult.Yield;
        if (ButtonName == "SendPost" && !IsLeaving)
        {
            var saves = ShouldSendSaveData?.Value == true;
            if (saves && !(IsName(s, Title) && Write(PathOf(Title?.Text ?? "")))) return StateStackResult.Yield;
            Report(saves ? PathOf(Title?.Text ?? "") + GameData.FightJsonDataExt : null);
            s.Swap(SqStateIdle_Menu);
        }
        else if (IsLeaving) s.Swap(SqStateIdle_Menu);

        return StateStackResult.Yield;
    }

    /// <summary>Includes the fight as text, if it was saved.</summary>
    private void Report(string? save)
    {
        var (title, words) = (Title?.Text ?? "", Description?.Text ?? "");
        if (save == null) SlackUtility.PostMessage(words);
        else SlackUtility.UploadTextFile(Path.GetFileName(save), title, words, FileHelper.ReadText(save));
    }

    /// <summary>Shows a message if it isn't a valid file name.</summary>
    private static bool IsName(StateStack s, TextField? field)
    {
        if (field == null || field.Text == "" || FileHelper.IsFileName(field.Text)) return true;
        s.Extra = SystemUI.Dialog("Error", GameData.GetFixedText("ファイル名に仕様できない文字が含まれています"), DialogFormat.DefaultS, ["OK"]);
        return false;
    }

    /// <summary>Never writes over an older save.</summary>
    private IEnumerator CoStateSave(string name)
    {
        if (name == "") name = Moment;
        var path = PathOf(name);
        for (var k = 1; File.Exists(path); k++) path = PathOf($"{name} ({k})");
        if (Write(path)) SystemUI.Dialog("FIGHT-DEBUG_SAVE");
        yield return null;
    }

    private static string PathOf(string name) => $"{GameData.FightDebugSaveDataRoot}/{(name == "" ? Moment : name)}{GameData.FightSaveDataExt}";

    /// <summary>False, with a message, if the disk is full or the folder can't be written to.</summary>
    private bool Write(string path)
    {
        try
        {
            Model!.Save(path);
            Model.Save(path + GameData.FightJsonDataExt);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            SystemUI.Dialog("Error", e.Message, DialogFormat.DefaultS, ["OK"]);
            return false;
        }

        SetSavePath(path);
        AllowButtons();
        return true;
    }
}
