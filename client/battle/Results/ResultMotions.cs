using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>How things come onto a result. Each motion ends at rest, also when it is cut short.</summary>
internal static class ResultMotions
{
    private const float PopSeconds = 0.25f;
    private const float FlashSeconds = 0.5f;

    extension(Component part)
    {
        /// <summary>Grows out of nothing, a little too far.</summary>
        public IObservable<Unit> PopAsync() => part.Move(ObservableEasing.EaseOutBack(PopSeconds), step => part.Transform.LocalScale = new(step, step, 1));

        /// <summary>Comes down from above, like a stamp.</summary>
        public IObservable<Unit> StampAsync() => part.Move(ObservableEasing.EaseInQuad(PopSeconds), step => part.Transform.LocalScale = new Vector3(2.4f - (1.4f * step)) with { Z = 1 });

        /// <summary>Spreads and fades.</summary>
        public IObservable<Unit> FlashAsync() => part.Move(ObservableEasing.EaseOutQuad(FlashSeconds), step =>
        {
            part.Transform.LocalScale = new Vector3(0.5f + step) with { Z = 1 };
            part.GetOrAddComponent<CanvasGroup>().Alpha = 1 - (step * step);
        });

        private IObservable<Unit> Move(IObservable<float> easing, Action<float> pose) => Observable.Defer(() =>
        {
            part.ShowInPlace(true);
            pose(0);
            return easing.TakeUntilDestroyed(part).Do(pose).LastOrDefaultAsync().ToUnit().Ensure(() =>
            {
                if (part.IsAlive)
                {
                    pose(1);
                }
            });
        });
    }

    /// <summary>Lets a motion run while the next thing begins.</summary>
    public static void Beside(this IObservable<Unit> motion, EngineObject owner) => motion.Subscribe().AddTo(owner);
}
