using System.Collections.ObjectModel;

namespace Talmet.Extensions;

public static class ListExtensions
{
    /// <summary>A view of a list that can't change it. The standard operation of this name.</summary>
    public static ReadOnlyCollection<T> AsReadOnly<T>(IList<T> list) => new(list);
}
