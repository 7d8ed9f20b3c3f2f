namespace Solvane.Server;

/// <summary>Lets nobody try out the passwords of rooms, and the codes of duels: after a few wrong ones they have to wait.</summary>
internal sealed class Passwords(TimeProvider time)
{
    private const int MostWrong = 5;

    private static readonly TimeSpan wait = 1.Minutes();

    public bool HasToWait(Player player) => player.Section<WrongPasswords>() is var wrong && wrong.Count >= MostWrong && time.GetUtcNow() - wrong.Last < wait;

    /// <summary>Counts a password that a player has typed, and gives whether it is right. Who has to wait is refused, also with the right one.</summary>
    public bool Try(Player player, string? password, bool isRight)
    {
        if (string.IsNullOrEmpty(password))
        {
            return isRight;
        }

        Refusal.Unless(!HasToWait(player), "密碼錯太多次了，請等一分鐘再試。");
        var (wrong, now) = (player.Section<WrongPasswords>(), time.GetUtcNow());

        // One who asks again and again for the same, until a friend has opened the room, isn't guessing.
        if (!isRight && wrong.Password != password)
        {
            (wrong.Count, wrong.Password, wrong.Last) = (now - wrong.Last < wait ? wrong.Count + 1 : 1, password, now);
        }

        return isRight;
    }

    private sealed class WrongPasswords
    {
        public int Count { get; set; }

        public string Password { get; set; } = "";

        public DateTimeOffset Last { get; set; }
    }
}
