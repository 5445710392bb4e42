namespace Client.Scenes.Menus;

/// <summary>What the screens over the room want from it.</summary>
public sealed partial class LayerMyRoomTop
{
    private void ResponseAction(StateStack s, ResponseFromLayer.Type wish)
    {
        var answer = Model!.ResFromLayer;
        switch (wish)
        {
            case ResponseFromLayer.Type.NewFieldObject:
                if (BuildSelectedObjectFromArchive(s)) s.Push(CoEdit(s));
                break;
            case ResponseFromLayer.Type.TryFieldObject when answer.GetContent<ShopContainer.Content>() is { } product:
                _view!.ResetView();
                var tried = Model.BuildNewFieldObject(product.Data.Id, _objectRoot!);
                if (tried == null) break;
                SelectObject(tried);
                s.Push(CoTryPlace(s));
                break;
            case ResponseFromLayer.Type.UpdateRoomFromMySet when answer.GetContent<LayerMySet.Result>() is { } set:
                s.Push(CoUseSet(s, set));
                break;
            case ResponseFromLayer.Type.NewCharacter when answer.GetContent<List<long>>() is { } chosen:
                ChangeFigures(chosen);
                PushStateFadeIn(s, Fade);
                Save();
                break;
            case ResponseFromLayer.Type.Visit when answer.GetContent<UserInfoContainer.Content>() is { } owner:
                s.Push(CoVisit(s, owner));
                break;
        }
    }

    /// <summary>Brings the chosen figures in and sends the others out. Figures who stay, stay where they are.</summary>
    private void ChangeFigures(List<long> chosen)
    {
        var there = Model!.ObjManager.CharaList;
        foreach (var figure in there.Where(f => !chosen.Contains(f.Id)))
        {
            _talk!.RemoveGroup();
            Model.DeleteFieldObject(figure);
        }

        foreach (var id in chosen.Where(id => !there.Exists(f => f.Id == id)))
            if (Model.BuildNewFieldObject(id, _objectRoot!) is var figure && figure != null) Model.DecidePlacement(_talk, figure);
        _view!.ResetView();
        SetSpeakers();
    }

    /// <summary>A saved layout becomes the room. If it no longer exists, the room stays as it is, with the light on.</summary>
    private IEnumerator CoUseSet(StateStack s, LayerMySet.Result set)
    {
        var found = Containers.Placement.UpdateContentsFromMySet(set.MySetId);
        if (found)
        {
            _view!.SetDir(ViewController.ViewDir.Front);
            Containers.LoadPlacementAssets(s);
            yield return null;
            Model!.BuildAndPlacementFieldObjects(_objectRoot!);
            SetSpeakers();
        }

        PushStateFadeIn(s, Fade);
        yield return null;
        if (!found) yield break;
        Save();
        ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_SET_FINISH_DIALOG");
        yield return null;
    }

    private IEnumerator CoStoreAll(StateStack s)
    {
        var answer = ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_RESET_DIALOG");
        yield return null;
        if (!ModelMyRoom.IsDialogResultOK(answer)) yield break;
        PushStateFadeOut(s, Fade, false);
        yield return null;
        _view!.SetDir(ViewController.ViewDir.Front);
        Model!.BulkStorage(true);
        PushStateFadeIn(s, Fade);
        yield return null;
        Save();
        ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_RESET_FINISH_DIALOG");
    }
}
