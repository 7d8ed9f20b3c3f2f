namespace Solvane.Quorin.Features.Effect;

/// <content>What an effect knows of its parts as they were by themselves.</content>
public partial class EffectController
{
    public readonly struct ParticleSystemInfo(ParticleSystem system)
    {
        public ParticleSystem ParticleSystem { get; } = system;

        public ParticleRenderer? Renderer => ParticleSystem.Renderer;

        public float StartRotation { get; } = system.StartRotation;
    }

    public readonly struct AnimatorInfo(Animator animator)
    {
        public Animator Animator { get; } = animator;

        public AnimatorController? AnimatorController { get; } = animator.Controller;

        public IReadOnlyList<AnimationClip> Clips { get; } = animator.Controller?.Clips ?? [];

        /// <summary>Seconds of all clips together.</summary>
        public float TotalDuration { get; } = animator.Controller?.Clips.Sum(static clip => clip.Length) ?? 0;

        public float DefaultSpeed { get; } = animator.Speed;
    }

    public sealed class RendererSortingInfo(Renderer renderer)
    {
        public Renderer Renderer => renderer;

        public int DefaultSortingOrder { get; private set; } = renderer.SortingOrder;

        public void ApplySortingLayer(SortingLayer layer) => renderer.SortingLayerId = (int)layer;

        /// <summary>An order that somebody else has set in the meantime counts as the renderer's own from now on.</summary>
        public void ApplySortingOrderOffset(int oldValue, int newValue)
        {
            if (renderer.SortingOrder - oldValue != DefaultSortingOrder)
            {
                DefaultSortingOrder = renderer.SortingOrder;
            }

            renderer.SortingOrder = DefaultSortingOrder + newValue;
        }
    }
}
