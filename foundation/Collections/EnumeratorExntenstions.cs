using System.Collections;

namespace Talmet.Extensions;

public static class EnumeratorExntenstions
{
    /// <summary>What an enumerator still has to give. Reading again goes on where the last reading stopped.</summary>
    public static IEnumerable<T?> AsEnumerable<T>(this IEnumerator self)
        where T : class
    {
        while (self.MoveNext())
        {
            yield return self.Current as T;
        }
    }
}
