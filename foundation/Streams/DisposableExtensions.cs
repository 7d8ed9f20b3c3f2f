namespace Talmet.Extensions;

public static class DisposableExtensions
{
    /// <summary>Works with the object and disposes it afterwards, whatever happens.</summary>
    public static TR Using<TD, TR>(this TD disposable, Func<TD, TR> func)
        where TD : IDisposable
    {
        using (disposable)
        {
            return func(disposable);
        }
    }
}
