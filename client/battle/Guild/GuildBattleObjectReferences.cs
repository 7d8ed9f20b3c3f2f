using Solvane.Quorin.Areas.Battle.Presenters;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

public class GuildBattleObjectReferences : ScriptComponent, IBattleObjectReference
{
    [Stored]
    public EffectPool EffectPool { get; private set; } = null!;

    [Stored]
    public SpectaclePool SpectaclePool { get; private set; } = null!;

    [Stored]
    public FireSupportSkillsPool FireSupportSkillsPool { get; private set; } = null!;
}
