namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

public sealed class PersonalResultPlayerPresenter : GuildBattleMemberPresenter<PersonalResultPlayerPresenterArgs>
{
    [Stored]
    public TextElement TotalGp { get; set; } = null!;

    [Stored]
    public TextElement KillCount { get; set; } = null!;

    public override void Initialize(PersonalResultPlayerPresenterArgs player, SceneSharedParameters sceneShared)
    {
        ShowMember(player.Model, isEnemy: false, player.Ranking, player.GuildRanking, sceneShared);
        (TotalGp.Text, KillCount.Text) = ($"{player.Model.BattleUser.RawGp:#,0}", $"{player.Model.BattleUser.KillCount:#,0}");
    }
}
