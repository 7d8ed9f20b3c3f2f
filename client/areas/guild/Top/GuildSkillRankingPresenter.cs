using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <param name="Ranking">From 1. Equal points share it.</param>
/// <param name="User">Who has used the skill.</param>
public sealed record GuildSkillRankingPlayerPresenterArgs(int Ranking, UserResponse User, GuildBattleCommandSkillRankingResponse CommandSkill);

/// <summary>The skills that have earned the guild most. Without any there is nothing to see.</summary>
public sealed class GuildSkillRankingPresenter : SolvanePresenterBase<IObservable<GuildSkillRankingPlayerPresenterArgs[]>>
{
    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public GuildSkillRankingPlayerPresenter Prefab { get; set; } = null!;

    public override void Initialize(IObservable<GuildSkillRankingPlayerPresenterArgs[]> rankings, SceneSharedParameters sceneShared) => rankings.Subscribe(skills =>
    {
        Root.Refill(Prefab, skills, (row, skill) => row.Initialize(skill, sceneShared));
        this.Show(skills.Length > 0);
    }).AddTo(LifetimeDisposables);
}

/// <summary>A member's place with the skill that has earned it.</summary>
public sealed class GuildSkillRankingPlayerPresenter : SolvanePresenterBase<GuildSkillRankingPlayerPresenterArgs>
{
    [Stored]
    public GuildBattleHistoryRankingPlayerPresenter Member { get; set; } = null!;

    [Stored]
    public PersonalSkillRankingPlayerPresenter CommandSkill { get; set; } = null!;

    public override void Initialize(GuildSkillRankingPlayerPresenterArgs row, SceneSharedParameters sceneShared)
    {
        Member.Initialize(new(row.Ranking, row.User, $"{row.CommandSkill.Gp:#,0}{Term.Guild.GP.GetTerm()}"), sceneShared);
        CommandSkill.Initialize(row.CommandSkill, sceneShared);
    }
}
