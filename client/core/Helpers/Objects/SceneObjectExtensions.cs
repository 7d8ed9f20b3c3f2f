namespace Solvane.Quorin.Core.Extensions;

public static class SceneObjectExtensions
{
    /// <summary>A value at once if the object is switched on, and one each time it comes to life from then on.</summary>
    public static IObservable<Unit> OnActiveAsObservable(this SceneObject target) =>
        target.ActiveSelf ? target.OnEnableAsObservable().Prepend(Unit.Default) : target.OnEnableAsObservable();
}
