using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Arranging the decks: one is picked up, and the others make room for it as it passes.</summary>
public sealed partial class LayerMenuDeckList
{
    /// <summary>How close to an end of the list it scrolls by itself, and how fast at most, in pixels per second.</summary>
    private const float ScrollZone = 150, ScrollPace = 1100, LiftedTilt = 1.5f, DropSeconds = 0.12f;

    /// <summary>The layer over the list, where the held deck is.</summary>
    [Scene] private Transform? _air;

    private DeckListRecord? _selectedDeckListRecord;
    private DeckListEntity? _copy;
    private Gesture? _finger;
    private float _grip;

    /// <summary>The deck under a finger that rests on it.</summary>
    private DeckListRecord? CheckDeckLayoutChange_()
    {
        if (!_layoutChangeButton!.Object.Active) return null;
        var finger = Gestures.Values.FirstOrDefault(gesture => gesture.LongTapped);
        return finger == null ? null : DeckAt(finger);
    }

    private DeckListRecord? DeckAt(Gesture finger)
    {
        // The object that was touched is a part of the row.
        var row = RaycastAll(new(finger.P0.X, finger.P0.Y)).SelectMany(hit => hit.Object.All<DeckListEntity>(Reach.Above)).FirstOrDefault();
        return row == null ? null : row.Record;
    }

    private void PushStateLayoutChange(StateStack s, DeckListRecord? held)
    {
        s.Push(CoArrange(s));
        ShowTitle("LAYOUTCHANGE");
        ShowFooter(arranging: true);
        if (held != null) InstantiateModeDeckEntity_(held, Gestures.Values.First(gesture => gesture.LongTapped));
    }

    /// <summary>The player arranges the decks until they are content, or give up. If something has changed, they are asked first.</summary>
    private IEnumerator CoArrange(StateStack s)
    {
        bool? keep = null;
        while (keep == null)
        {
            if (_finger != null) Carry();
            else if (Clicked.Id == LayerMenuDeckListButtonId.LayoutChangeDecide) keep = true;
            else if (Clicked.Id == LayerMenuDeckListButtonId.LayoutChangeCancel && !IsEditedOrder) keep = false;
            else if (Clicked.Id == LayerMenuDeckListButtonId.LayoutChangeCancel)
            {
                var answer = MenuStateDelegates.PushStateShowDialog(s, this, "DECKLIST_DECK_LAYOUT_CANCEL");
                yield return null;
                if (answer.Button == DialogButtonId.Button2) keep = false;
            }
            else if (Gestures.Values.FirstOrDefault(gesture => gesture.LongTapped || gesture.IsDragging) is { } finger && DeckAt(finger) is { } deck)
                InstantiateModeDeckEntity_(deck, finger);

            if (keep == null) yield return null;
        }

        SoundManager.PlayCommon(keep.Value ? "decide_small" : "cancel");
        EndArranging(keep.Value);
    }

    private bool IsEditedOrder => !DeckList.SequenceEqual(DeckList.OrderBy(record => record.Order));

    private void EndArranging(bool keep)
    {
        if (keep) DeckOrders.Arrange([.. DeckList.Select(record => record.DeckId)]);
        else _viewer!.Rearrange(DeckList.OrderBy(record => record.Order).ToArray());
        foreach (var (order, record) in DeckList.Index()) record.Order = order;
        ShowMode();
    }

    private void InstantiateModeDeckEntity_(DeckListRecord deck, Gesture finger)
    {
        DeckSounds.Out();
        (_selectedDeckListRecord, _finger) = (deck, finger);
        // From now on the finger moves the deck, not the list.
        _viewer!.ScrollRect!.Enabled = false;
        var row = deck.Entity!.Transform;
        var copy = World.Copy(_viewer.ObjectPool!.GetPrefab(deck.PrefabKey)!);
        copy.Transform.SetParent(_air, keep: false);
        copy.Transform.Position = row.Position;
        copy.Transform.LocalAngles = new(0, 0, LiftedTilt);
        _copy = copy.Get<DeckListEntity>()!;
        _copy.SetupForSingle(deck, isShowOnly: false);
        copy.Active = true;
        _grip = copy.Transform.LocalPosition.Y - finger.TargetP1.Y;
        deck.SetForceHide(true);
    }

    private void Carry()
    {
        if (_finger!.Done || !_finger.Enabled)
        {
            Drop();
            return;
        }

        var (copy, view) = (_copy!.Transform, _viewer!.Viewport);
        copy.LocalPosition = copy.LocalPosition with { Y = _finger.TargetP1.Y + _grip };
        var place = view.FromWorld(copy.Position).Y;
        var (above, below) = (place - (view.Box.Top - ScrollZone), view.Box.Y + ScrollZone - place);
        AutoScroll_(MathF.Max(0, below) - MathF.Max(0, above));
        MakeRoom(_viewer.Content.FromWorld(copy.Position).Y - _viewer.Content.Box.Top);
    }

    private void AutoScroll_(float nearness)
    {
        var content = _viewer!.Content;
        var last = MathF.Max(0, content.Size.Y - _viewer.Viewport.Size.Y);
        var way = Math.Clamp(nearness / ScrollZone, -1, 1) * ScrollPace * Clock.Delta;
        content.AnchoredPosition = content.AnchoredPosition with { Y = Math.Clamp(content.AnchoredPosition.Y + way, 0, last) };
    }

    /// <param name="depth">How far the copy's centre is below the list's upper end.</param>
    private void MakeRoom(float depth)
    {
        var records = DeckList.ToList();
        var index = Math.Clamp((int)(-depth / records[0].Rect.Height), 0, records.Count - 1);
        if (records[index] == _selectedDeckListRecord) return;
        records.Remove(_selectedDeckListRecord!);
        records.Insert(index, _selectedDeckListRecord!);
        _viewer!.Rearrange(records);
    }

    private void Drop()
    {
        DeckSounds.In();
        var (copy, deck) = (_copy!, _selectedDeckListRecord!);
        var from = copy.Transform.Position;
        (_copy, _selectedDeckListRecord, _finger) = (null, null, null);
        _viewer!.ScrollRect!.Enabled = true;
        Tween.Run(copy, 0, 1, DropSeconds, Ease.OutQuad, Land, () =>
        {
            deck.SetForceHide(false);
            World.Destroy(copy.Object);
        });

        void Land(float way) =>
            copy.Transform.Position = Vector3.Lerp(from, deck.Entity != null ? deck.Entity.Transform.Position : from, way);
    }

    /// <summary>Lets go of the held deck at once, when the screen closes.</summary>
    private void PutDown()
    {
        if (_viewer != null) _viewer.ScrollRect!.Enabled = true;
        (_copy, _selectedDeckListRecord, _finger) = (null, null, null);
        foreach (var copy in _air?.ToArray() ?? []) World.Destroy(copy.Object);
    }
}
