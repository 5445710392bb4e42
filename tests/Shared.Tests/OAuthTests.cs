/*
 * Checks OAuth request signing against known results, and that a header made by OAuth.Header is
 * accepted by OAuth.Read only if nothing about it has changed. P shortens the parameter pairs;
 * they are a list and not a dictionary because a name may occur twice.
 */
namespace Sixfold.Shared.Tests;

public class OAuthTests
{
    private static KeyValuePair<string, string> P(string name, string value) => new(name, value);

    /// <summary>Both examples are published with the standard, so these signatures match everybody else's.</summary>
    [Fact]
    public void Requests_are_signed_as_everybody_signs_them()
    {
        // Names and values are encoded first and sorted afterwards, so c%40 comes before c2, and
        // "2 q" before "a" for the two a3. The joined list is then encoded once more: "=%3D"
        // becomes %3D%253D and finally %253D%25253D.
        Assert.Equal("POST&http%3A%2F%2Fexample.com%2Frequest&a2%3Dr%2520b%26a3%3D2%2520q%26a3%3Da%26b5%3D%253D%25253D%26c%2540%3D%26c2%3D%26oauth_consumer_key%3D9dagj38o78pch4q4%26oauth_nonce%3D7d8f3e4a%26oauth_signature_method%3DHMAC-SHA1%26oauth_timestamp%3D137131201%26oauth_token%3Dkkg2d1bg8f75shh5",
            OAuth.BaseString("POST", "http://example.com/request", [P("b5", "=%3D"), P("a3", "a"), P("c@", ""), P("a2", "r b"), P("c2", ""), P("a3", "2 q"), P("oauth_consumer_key", "9dagj38o78pch4q4"), P("oauth_token", "kkg2d1bg8f75shh5"), P("oauth_signature_method", "HMAC-SHA1"), P("oauth_timestamp", "137131201"), P("oauth_nonce", "7d8f3e4a")]));
        Assert.Equal("gKgrFCywp7rO0OXSjdot/IHF7IU=", OAuth.GetSignature("POST", "https://photos.example.net/token",
            [P("oauth_consumer_key", "dpx95u4j0o4d8s18"), P("oauth_token", "hh8y41x9cueuliin"), P("oauth_signature_method", "HMAC-SHA1"), P("oauth_timestamp", "137131201"), P("oauth_nonce", "walatlh"), P("oauth_verifier", "hftd8co62aka9941")], "kd24iq12o263ja94", "hdro6908p8h5va26"));
    }

    [Fact]
    public void Only_the_right_secret_is_accepted()
    {
        // The callback contains quotes and an equals sign, which would break the header's own
        // syntax if they weren't escaped.
        var header = OAuth.Header("https://a.example/x", [P("oauth_callback", "game:back?a=\"1\"")], "key", "secret", "", 1, "once");
        Assert.Equal("game:back?a=\"1\"", OAuth.Read(header, "https://a.example/x", "secret", _ => "")?["oauth_callback"]);
        // From here each call differs from the accepted one in a single point: the secret, the
        // address, a signed parameter, or the header itself. Read answers null each time and
        // doesn't throw.
        Assert.Null(OAuth.Read(header, "https://a.example/x", "another", _ => ""));
        Assert.Null(OAuth.Read(header, "https://a.example/y", "secret", _ => ""));
        Assert.Null(OAuth.Read(header.Replace("once", "twice"), "https://a.example/x", "secret", _ => ""));
        Assert.Null(OAuth.Read("", "https://a.example/x", "secret", _ => ""));
    }
}
