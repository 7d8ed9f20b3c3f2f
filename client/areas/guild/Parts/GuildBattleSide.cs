using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>A guild before or after a battle: its master, and what it is called.</summary>
public sealed class GuildBattleSide : ScriptComponent
{
    [Stored]
    public AvatarView Avatar { get; set; } = null!;

    [Stored]
    public TextElement GuildName { get; set; } = null!;

    [Stored]
    public TextElement GuildMasterName { get; set; } = null!;

    /// <summary>How it has done of late.</summary>
    [Stored]
    public TextElement WinLose { get; set; } = null!;

    /// <param name="guild">With its master.</param>
    /// <param name="battle">Without one nothing is said of wins.</param>
    public void Show(GuildResponse guild, MatchGuildBattleGuildResponse? battle)
    {
        Avatar.ShowUser(guild.MasterUser);
        (GuildName.Text, GuildMasterName.Text) = (guild.Name, guild.MasterUser?.Name ?? "");
        WinLose.Show(battle is not null);
        if (battle is not null)
        {
            WinLose.Text = Term.GuildBattle.WinLose.GetTermFormat(battle.LatestWinNum, battle.LatestLoseNum);
        }
    }
}
