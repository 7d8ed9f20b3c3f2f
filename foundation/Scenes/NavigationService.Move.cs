namespace Talmet.Quorin.Scene;

public partial class NavigationService
{
    /// <summary>What one navigation does to the places that the player is at and can return to.</summary>
    private sealed class Move(NavigationService service, SceneStackOperation operation, StackableSceneState next, NavigationOptions options)
    {
        public StackableSceneState? Origin { get; } = service.currentState.Value;

        public StackableSceneState Next => next;

        public NavigationOptions Options => options;

        /// <summary>The scenes it brings.</summary>
        public HashSet<string> SceneNames { get; } = [];

        /// <summary>The scenes that are on their way out for it.</summary>
        public HashSet<string> Leaving { get; } = [];

        /// <summary>Set when one that began later has led away by force. This one may wait for ever for what has gone with its scenes.</summary>
        public bool IsCutOff { get; private set; }

        public Action? WhenArrived { get; init; }

        /// <summary>A scene that only lies over the present ones for an answer doesn't leave it.</summary>
        public bool LeavesPresentPlace => !options.HasFlag(NavigationOptions.WaitResult) && Origin == service.currentState.Value;

        /// <summary>Whether it leads from the present place to another screen, which will give an answer.</summary>
        public bool LeavesForAnswer => (options & (NavigationOptions.WaitResult | NavigationOptions.KeepCurrent)) == NavigationOptions.WaitResult && Origin == service.currentState.Value;

        /// <summary>Whether another navigation has meanwhile led away from where this one started, for good.</summary>
        public bool IsOvertaken => IsCutOff || (!options.HasFlag(NavigationOptions.Force) && (HasNoWayBack || IsGone(Origin)));

        /// <summary>Whether it opens a popup that the other is just closing.</summary>
        public bool IsWaitingFor(Move other) => options.HasFlag(NavigationOptions.KeepCurrent) && other.Leaving.Contains(next.Args.SceneName);

        /// <summary>Whether it only takes away what lies over the scenes to return to.</summary>
        public bool ClosesPopup => WhenArrived is not null && Origin is { IsAdditiveScene: true };

        /// <summary>Whether the place to return to has been forgotten.</summary>
        private bool HasNoWayBack => WhenArrived is not null && IsGone(next);

        /// <summary>The new scenes take their places.</summary>
        public void Operate(IEnumerable<TalmetSceneBase> newScenes)
        {
            var present = service.currentState.Value;
            StackableSceneState?[] before = [.. service.sceneStack, present];
            service.currentState.Value = next;
            OperateStack(present);

            if (!options.HasFlag(NavigationOptions.KeepCurrent))
            {
                service.CurrentScenes.Clear();
            }

            var added = newScenes.Except(service.CurrentScenes.Select(static entry => entry.Scene)).ToArray();
            service.CurrentScenes.AddRange(added.Select(static scene => new SceneWrapper(scene)));
            if (options.HasFlag(NavigationOptions.Force))
            {
                service.underWay.TakeWhile(move => move != this).ToList().ForEach(static former => former.IsCutOff = true);
            }

            service.underWay.Remove(this);
            EndWaits(before.Except([.. service.sceneStack, next]));
        }

        private bool IsGone(StackableSceneState? place) => place is not null && place != service.currentState.Value && !service.sceneStack.Contains(place);

        private void OperateStack(StackableSceneState? present)
        {
            var stack = service.sceneStack;
            switch (operation)
            {
                case SceneStackOperation.Clear:
                    stack.Clear();
                    break;
                case SceneStackOperation.Push when present is not null:
                    stack.Push(present);
                    break;
                case SceneStackOperation.Pop:
                    // A popup that opened meanwhile may lie over the place to return to.
                    while (stack.Pop() != next && stack.Contains(next))
                    {
                    }

                    break;
            }
        }

        /// <summary>Nobody will answer for the forgotten places, except the one that is just returning its answer.</summary>
        private void EndWaits(IEnumerable<StackableSceneState?> forgotten)
        {
            foreach (var place in forgotten)
            {
                if (place != Origin || operation != SceneStackOperation.Pop)
                {
                    place?.ResultSubject?.OnCompleted();
                }
            }
        }
    }
}
