namespace Solvane.Quorin.Core;

/// <summary>One object from its first use to the end of the application. The next run gets its own.</summary>
internal sealed class OncePerRun<T>(Func<T> create)
    where T : class
{
    private T? value;

    public T Value => value ?? Create();

    private T Create()
    {
        Disposable.Create(() =>
        {
            (value as IDisposable)?.Dispose();
            value = null;
        }).AddTo(TalmetSceneBase.ApplicationDisposables);
        return value = create();
    }
}
