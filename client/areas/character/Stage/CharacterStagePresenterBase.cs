using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>The stage under the finger: a tap makes the character show off, swipes and arrows lead to the neighbours.</summary>
public abstract class CharacterStagePresenterBase<T> : SolvanePresenterBase<T>
{
    [Stored]
    public SwipeInput SwipeInput { get; set; } = null!;

    [Stored]
    public Button LeftArrow { get; set; } = null!;

    [Stored]
    public Button RightArrow { get; set; } = null!;

    protected static SpectacleTheater Theater => SpectacleTheater.Current;

    /// <param name="moveCount">-1 for the one before, 1 for the next.</param>
    public abstract IObservable<Unit> MoveNextAsync(int moveCount);

    /// <param name="pause">The seconds after a move in which another the same way is dropped.</param>
    protected void BindStage(SceneSharedParameters sceneShared, double pause = 0)
    {
        SwipeInput.OnTapAsObservable().Where(static _ => Theater.CanChangeCharacter.Value).SubscribeAppeal(static () => true).AddTo(LifetimeDisposables);
        Moves(SwipeInput.OnLeftSwipeAsObservable(), LeftArrow, -1)
            .Merge(Moves(SwipeInput.OnRightSwipAsObservable(), RightArrow, 1))
            .SubscribeWithCondition(sceneShared.CanUserInput, moveCount =>
            {
                CharacterVoicePlayer.Stop();
                return MoveNextAsync(moveCount);
            })
            .AddTo(LifetimeDisposables);

        IObservable<int> Moves(IObservable<Unit> swipes, Button arrow, int moveCount)
        {
            var moves = swipes.Merge(arrow.OnClickAsObservable()).Where(static _ => Theater.CanChangeCharacter.Value).Select(_ => moveCount);
            return pause > 0 ? moves.ThrottleFirst(pause) : moves;
        }
    }

    protected void ShowArrows(bool areShown)
    {
        LeftArrow.Show(areShown);
        RightArrow.Show(areShown);
    }
}
