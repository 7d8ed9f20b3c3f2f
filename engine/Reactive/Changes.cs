namespace Engine;

/// <summary>Lets several cells change as one: each takes its value at once, and nobody hears of any before all have theirs.</summary>
public static class Changes
{
    /// <summary>What is still to be told while a change runs.</summary>
    [ThreadStatic]
    private static List<Action>? news;

    public static void Together(Action change)
    {
        if (news is not null)
        {
            change();
            return;
        }

        var told = news = [];
        try
        {
            change();
        }
        finally
        {
            news = null;
            told.ForEach(static tell => tell());
        }
    }

    /// <summary>False if no change runs, so that the news can go out now.</summary>
    internal static bool Hold<T>(ReactiveCell<T> cell)
    {
        news?.Add(cell.Tell);
        return news is not null;
    }
}
