/*
 * Gathers what one tick of the battle changes and turns it into the response for it. Skills and
 * members write to its collections during the step, IsUpdated tells whether there is anything to
 * report, and ToResponse sorts the changed members into players and enemies by their type.
 */
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>What happens in one step of the battle.</summary>
public sealed class TutorialBattleFrameResult(long tick, FieldResponse fieldResponse)
{
    public List<CommandSkillExecutionResponse> CommandSkills { get; } = [];

    /// <summary>
    /// A set, so a member that several features or actions touch in one step is reported once.
    /// </summary>
    public HashSet<TutorialBattleMember> UpdateMembers { get; } = [];

    /// <summary>
    /// ToResponse drops those who are in UpdateMembers as well, since they are already reported
    /// with their parameters.
    /// </summary>
    public List<TutorialBattleMember> AutoHealed { get; } = [];

    public List<StatusEffectFlashStatusResponse> StatusEffectFlashs { get; } = [];

    public ModeSkillExecutionResponse? ModeSkill { get; set; }

    public bool IsUpdated() => ModeSkill is not null || CommandSkills.Count + UpdateMembers.Count + AutoHealed.Count + StatusEffectFlashs.Count > 0;

    public QuestBattleFrameResponse ToResponse() => new()
    {
        BattleFrameResponse = new()
        {
            Tick = tick,
            Field = fieldResponse,
            Skills = CommandSkills is [] ? null! : [.. CommandSkills],
            ModeSkills = ModeSkill is null ? [] : [ModeSkill],
            FlashStatusEffects = [.. StatusEffectFlashs],
            Players = [.. UpdateMembers.OfType<TutorialPlayer>().Select(static player => player.ToPlayerParameterResponse())],
            DisplayParameters = [.. UpdateMembers.OfType<TutorialPlayer>().Select(static player => player.ToSelfParameterResponse())],
            AutoHeals = [.. AutoHealed.Except(UpdateMembers).Select(static member => new AutoHealResponse { Id = member.Id, Mp = (int)member.CurrentMp })],
        },
        Enemies = [.. UpdateMembers.OfType<TutorialEnemy>().Select(static enemy => enemy.ToEnemyParameterResponse())],
    };
}
