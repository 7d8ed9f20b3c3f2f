using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>A guild and whoever speaks for it, or a player who has none.</summary>
public abstract class GuildHeadPresenterBase<T> : SolvanePresenterBase<T>
{
    [Stored]
    public TextElement GuildName { get; set; } = null!;

    [Stored]
    public ImageElement RankImage { get; set; } = null!;

    [Stored]
    public GuildRankIconSpriteSelector RankIcons { get; set; } = null!;

    [Stored]
    public UserFacePresenter User { get; set; } = null!;

    /// <summary>A guild's members and time, or a player's rank and power.</summary>
    [Stored]
    public TextElement Numbers { get; set; } = null!;

    protected void ShowHead(GuildResponse? guild, UserResponse user, bool hasBothTimes = false)
    {
        User.ShowUser(user);
        GuildName.Text = guild?.Name ?? "未有所屬";
        Numbers.Text = guild is null ? $"Lv{user.Level}　{Term.Guild.Power.GetTerm()} {user.Power.TotalPower()}" : GuildTexts.OfNumbers(guild, hasBothTimes);
        RankImage.Show(guild is not null);
        if (guild is not null)
        {
            RankImage.Sprite = RankIcons.GetIconByRank(guild.GuildRank);
        }
    }
}
