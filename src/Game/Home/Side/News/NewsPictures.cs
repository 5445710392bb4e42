namespace Client.Scenes.Menus;

/// <summary>Pictures of notices: in bundles ("bundle,name") or on the web. If a picture can't be loaded, its notice is shown without it.</summary>
public static class NewsPictures
{
    /// <summary>Seconds after which the news are shown without a picture.</summary>
    private const float Patience = 5;

    public static IEnumerator CoLoad(StateStack s, IEnumerable<string> names, TextureMap pictures)
    {
        var wanted = names.Where(name => name != "" && !pictures.ContainsKey(name)).Distinct().ToLookup(IsOnWeb);
        var answers = wanted[true].Select(address => (Address: address, Answer: Web.Get(address, seconds: Patience))).ToArray();
        MenuStateDelegates.PushStateBannerLoader(s, wanted[false], pictures);
        yield return null;
        while (answers.Any(one => !one.Answer.Done)) yield return null;
        foreach (var (address, answer) in answers)
        {
            if (answer.Result is { Error: null, Code: < 400 } reply) Keep(address, reply.Body, pictures);
            else Log.Warn($"{address}: {answer.Result?.Error ?? $"{answer.Result?.Code}"}");
        }
    }

    private static bool IsOnWeb(string name) => Uri.TryCreate(name, UriKind.Absolute, out var address) && address.Scheme is "http" or "https";

    private static void Keep(string address, byte[] file, TextureMap pictures)
    {
        try { pictures.Add(address, PictureForms.Decode(address, file)); }
        catch (InvalidDataException e) { Log.Warn($"{address}: {e.Message}"); }
    }
}
