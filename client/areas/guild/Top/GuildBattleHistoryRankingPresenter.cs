/*
 * Draws one titled ranking as a column of rows. GuildBattleHistoryRankingPresenter refills Root
 * with a copy of Prefab for each player, and GuildBattleHistoryRankingPlayerPresenter then shows
 * the place as a medal or a number, beside the name and value. The row knows nothing of battles,
 * so the skill ranking uses it as well.
 */
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Presenters;

public sealed record GuildRanking(string Title, GuildBattleHistoryRankingPlayer[] Players);

/// <summary>
/// Value is the finished text, with its unit; the row writes it as it is.
/// </summary>
public sealed record GuildBattleHistoryRankingPlayer(int Rank, UserResponse User, string Value);

/// <summary>The members who did best at something.</summary>
public sealed class GuildBattleHistoryRankingPresenter : SolvanePresenterBase<GuildRanking>
{
    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public GuildBattleHistoryRankingPlayerPresenter Prefab { get; set; } = null!;

    public override void Initialize(GuildRanking ranking, SceneSharedParameters sceneShared)
    {
        Title.Text = ranking.Title;
        Root.Refill(Prefab, ranking.Players, (row, player) => row.Initialize(player, sceneShared));
    }
}

public sealed class GuildBattleHistoryRankingPlayerPresenter : SolvanePresenterBase<GuildBattleHistoryRankingPlayer>
{
    /// <summary>For the first places. The others get their number.</summary>
    [Stored]
    public Sprite[] Medals { get; set; } = [];

    [Stored]
    public ImageElement Medal { get; set; } = null!;

    [Stored]
    public TextElement Rank { get; set; } = null!;

    [Stored]
    public UserNamePresenter UserName { get; set; } = null!;

    [Stored]
    public TextElement Value { get; set; } = null!;

    public override void Initialize(GuildBattleHistoryRankingPlayer player, SceneSharedParameters sceneShared)
    {
        // Ranks count from 1 and the array from 0. With three medals, rank 1 takes index 0, while
        // rank 4 asks for index 3 and gets null instead of an exception.
        var medal = Medals.ElementAtOrDefault(player.Rank - 1);
        // Without a medal the image keeps the sprite it had and the number is written; with one,
        // the number is left empty.
        Medal.Sprite = medal ?? Medal.Sprite;
        (Rank.Text, Value.Text) = (medal is null ? $"{player.Rank}" : "", player.Value);
        UserName.Initialize(new ReactiveProperty<NameAndRole>(new NameAndRole(player.User)), sceneShared);
    }
}
