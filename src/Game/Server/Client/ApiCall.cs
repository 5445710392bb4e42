namespace Server.Request;

/// <summary>A call that is sent when something subscribes, and once more for each later subscriber.</summary>
public sealed class ApiCall<T>(Func<AsyncOp<WebReply>> send, Func<WebReply, T> read, int attempts = 1)
{
    /// <summary>One value or one error arrives on the main thread, never in this frame. After the result is disposed, neither does.</summary>
    public IDisposable Subscribe(Action<T> value, Action<Exception> error)
    {
        var subscription = new Subscription();
        Send(subscription, value, error, attempts);
        return subscription;
    }

    private void Send(Subscription subscription, Action<T> value, Action<Exception> error, int left) => send().Completed += op =>
    {
        if (subscription.Disposed) return;
        T result;
        try
        {
            var reply = ((AsyncOp<WebReply>)op).Result ?? throw new InvalidOperationException(op.Error);
            result = reply.Error == null && reply.Code < 400 ? read(reply) : throw new EngineWebRequestErrorException(reply);
        }
        catch (Exception e)
        {
            if (left > 1) Send(subscription, value, error, left - 1);
            else error(e);
            return;
        }
        value(result);
    };

    private sealed class Subscription : IDisposable
    {
        public bool Disposed { get; private set; }
        public void Dispose() => Disposed = true;
    }
}

/// <summary>No answer came, or one that reports a failure of the server.</summary>
public sealed class EngineWebRequestErrorException(WebReply reply) : Exception(reply.Error ?? $"HTTP {reply.Code}")
{
    public string RawErrorMessage => Message;
    public bool HasResponse => reply.Code != 0;
    public string Text => reply.Text;
    public int StatusCode => reply.Code;
    public IReadOnlyDictionary<string, string> ResponseHeaders => reply.Headers;

    public override string ToString() => Text == "" ? RawErrorMessage : $"{RawErrorMessage} {Text}";
}
