namespace Client.Tests.Assets;

/// <summary>Keeps what is reported, in the thread that reports it.</summary>
internal sealed class Reports : List<int>, IProgress<int>
{
    public void Report(int value) => Add(value);
}
