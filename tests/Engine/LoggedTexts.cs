using System.Collections.ObjectModel;

namespace Engine.Tests;

/// <summary>What is logged until it is disposed.</summary>
internal sealed class LoggedTexts : Collection<string>, IDisposable
{
    public LoggedTexts() => Log.MessageReceived += Listen;

    public void Dispose() => Log.MessageReceived -= Listen;

    private void Listen(LogMessage message) => Add(message.Text);
}
