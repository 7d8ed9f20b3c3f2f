using Solvane.Quorin.Features.Cache;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Battle.Scripts.Effect;

/// <summary>An effect in somebody's hands, who needn't know whether it goes back to a pool afterwards.</summary>
public sealed class EffectWrapper : IDisposable
{
    private Action? giveBack;

    public EffectWrapper(PooledObject<EffectController> pooledEffect) => (Value, giveBack) = (pooledEffect.Value, pooledEffect.ReturnToPool);

    public EffectWrapper(EffectController instanceEffect) => (Value, giveBack) = (instanceEffect, instanceEffect.Dispose);

    public EffectController Value { get; }

    public void Show()
    {
        if (giveBack is not null)
        {
            Value.Play();
        }
    }

    public void Dispose()
    {
        var last = giveBack;
        giveBack = null;
        last?.Invoke();
    }
}

/// <summary>Puts effects where they belong on a fighter.</summary>
public interface IEffectInitializer
{
    void InitializeEffect(EffectWrapper effect, ActorEffectSettings settings, bool flip);
}
