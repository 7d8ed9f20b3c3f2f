namespace Solvane.Server;

/// <summary>Writes what players think of the game into a text file, where whoever runs the server reads it.</summary>
internal sealed class OpinionBox(GameServerOptions options, Calendar calendar)
{
    private const int Longest = 500;
    private const int MostInDay = 20;

    public void Add(Player player, string opinion)
    {
        var state = player.Section<ProfileState>();
        (state.OpinionDay, state.OpinionCount) = (calendar.Today, state.OpinionDay == calendar.Today ? state.OpinionCount + 1 : 1);
        Refusal.Unless(state.OpinionCount <= MostInDay, "今天已經收到你很多意見了，明天再告訴我們吧。");
        var path = Path.Combine(options.StateFolder, "opinions.txt");

        // Indented, no line of theirs looks like the head of another opinion.
        var lines = PlayerText.Cut(opinion, Longest, keepsLines: true).Replace("\n", "\n    ", StringComparison.Ordinal);
        try
        {
            File.AppendAllText(path, $"{calendar.Now:yyyy-MM-dd HH:mm} {player.Name} ({player.Uid})\n    {lines}\n\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new NotSavedException(path, error);
        }

        options.Greet?.Invoke($"{player.Name} ({player.Uid}) has an opinion, which is in {path}.");
    }
}
