namespace Nexa;

/// <summary>What a call asks. Its class declares the call: the properties are the keys of <c>Data</c>. See the README of <c>Messages</c>.</summary>
public abstract record HttpRequest
{
    /// <summary>The server's name for the call.</summary>
    public string Call => Calls.NameOf(GetType());

    public JsonMap Data
    {
        get
        {
            var values = new JsonMap();
            foreach (var key in MessageFields.Of(GetType())) values[key.Name] = key.GetValue(this);
            return values;
        }
    }

    /// <summary>Never the values: they may hold a password.</summary>
    public sealed override string ToString() => Call;
}

/// <summary>A request knows its answer, and both have the call's name.</summary>
public abstract record HttpRequest<T> : HttpRequest where T : SuccessResponse, new();
