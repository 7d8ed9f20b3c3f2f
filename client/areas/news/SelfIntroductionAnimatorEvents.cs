namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>Passes on what the clip of an introduction calls.</summary>
public sealed class SelfIntroductionAnimatorEvents : ScriptComponent
{
    private readonly Subject<int> playSound = new();
    private readonly Subject<int> changeFacialExpression = new();
    private readonly Subject<Unit> okShown = new();

    public IObservable<int> PlaySound => playSound;

    public IObservable<int> ChangeFacialExpression => changeFacialExpression;

    /// <summary>A tap may close the screen now.</summary>
    public IObservable<Unit> OkShown => okShown;

    public void OnPlaySound(int index) => playSound.OnNext(index);

    public void OnChangeFacialExpression(int index) => changeFacialExpression.OnNext(index);

    public void OnOkShown() => okShown.OnNext(Unit.Default);
}
