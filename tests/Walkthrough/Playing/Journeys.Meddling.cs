using Solvane.Server.Battles;

namespace Walkthrough;

internal abstract partial class Journeys
{
    /// <summary>Brings about on the server what a quest battle would only by chance.</summary>
    protected void Meddle(Action<QuestField> work)
    {
        var field = Server.Get<BattleFields>().Find<QuestField>(Battle.BattleFieldId)!;
        field.Do(() => work(field));
    }

    protected void FellParty() => Meddle(static field => Array.ForEach([.. field.Simulation.Players], static player => player.Hurt(player.Hp, null, HpParameterChangeReason.Attack)));
}
