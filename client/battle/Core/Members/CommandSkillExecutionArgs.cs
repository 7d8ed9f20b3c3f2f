using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>A skill whose timeline has just started.</summary>
public sealed record CommandSkillExecutionArgs(long Tick, CommandSkill Command, CommandSkillExecutionResponse ExecutionResponse, EffectTimeline Timeline);
