using System.Globalization;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The deck that is being edited, kept on this machine: nothing is lost if the game ends before it is saved.</summary>
public static class UnsavedDeck
{
    private const char Field = '\n';

    private static string Key => GameData.PrefsKeyWithEnvironment("Menus.UnsavedDeck." + GameData.LocalUserId);

    public static void Keep(ModelDeck deck, DeckDraft draft) =>
        GameData.SetPrefsString(Key, string.Join(
            Field, deck.DeckName,
            Write(deck.DeckId, deck.FightBgId, deck.SleeveId, deck.SkinId, deck.ClanId, draft.FsCardId),
            Write(draft.CardId), Write(draft.Trigger)));

    public static void Forget() => GameData.DeletePrefsKey(Key);

    /// <summary>Null if there is none.</summary>
    public static ModelDeck? Find()
    {
        var fields = GameData.GetPrefsString(Key, "").Split(Field);
        if (fields.Length != 4 || Read(fields[1]) is not [var id, var ground, var sleeve, var skin, var clan, var lead]) return null;
        // The stored deck may no longer exist.
        return new(gv.ExistsDeckId(id) ? id : 0, fields[0], ground, sleeve, skin, clan, lead, Read(fields[2]), Read(fields[3]));
    }

    private static string Write(params long[] ids) => string.Join(',', ids);
    private static long[] Read(string ids) =>
        [.. ids.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(id => long.TryParse(id, CultureInfo.InvariantCulture, out var number) ? number : 0)];
}
