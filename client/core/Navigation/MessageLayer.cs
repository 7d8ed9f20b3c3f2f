using System.Collections;
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Core.Scene;

/// <summary>
/// Shows messages and questions above everything, one after the other. Whatever the screens below do meanwhile, each can be read
/// and answered.
/// </summary>
/// <param name="startOver">Starts the game over, once the player has read why.</param>
public sealed class MessageLayer(Action startOver)
{
    private static readonly Logger Logger = new(nameof(MessageLayer));

    private readonly Dictionary<string, OkCancelPopUpScene> boxes = [];
    private readonly ReactiveProperty<OkCancelPopUpScene?> box = new();

    /// <summary>The one that is shown and those that wait.</summary>
    private readonly List<Message> messages = [];

    /// <summary>Nothing that is still to be read outlives the run of the game.</summary>
    private readonly SerialDisposable showing = new SerialDisposable().AddTo(TalmetSceneBase.ApplicationDisposables);

    private bool isShowing;
    private bool startsOver;

    /// <summary>The message that the player can read now.</summary>
    public IReadOnlyReactiveProperty<OkCancelPopUpScene?> Box => box;

    /// <summary>Whether nobody has anything to say. A message may also be on its way.</summary>
    public bool IsEmpty => messages.Count == 0;

    /// <summary>Gives a value as soon as there is nothing to read.</summary>
    public IObservable<Unit> WhenRead() => IsEmpty ? Observable.ReturnUnit() : Observable.EveryEndOfFrame().Where(_ => IsEmpty).Take(1).ToUnit();

    /// <summary>Gives true for OK, false for cancel. The stream ends without a value when nobody is left to hear the answer.</summary>
    /// <param name="place">The scene that has something to say, unless it concerns the whole game or the player is between two.</param>
    public IObservable<bool> ShowAsync(OkCancelPopUpSceneArgs args, string? place)
    {
        startsOver |= args.StartsOver;
        if (args.IsNoRepetition && messages.Exists(static message => message.Args.IsOverlap))
        {
            Logger.Log($"'{args.Title}' is not told, because another message is open.");
            return Observable.Never<bool>();
        }

        var message = new Message(args, args.IsOverlap ? null : place);
        args.CancelObservable?.Take(1).Subscribe(_ => message.End.OnNext(false));
        messages.Add(message);
        if (!isShowing)
        {
            isShowing = true;
            showing.Disposable = Observable.FromRoutine(ShowAll).Ensure(GiveWay).Subscribe(static _ => { }, error =>
            {
                Logger.Exception(error);
                messages.Clear();
            });
        }

        return message.Answer;
    }

    /// <summary>Nobody waits any more for the answers to scenes that are gone. A question is withdrawn with its scene, a message is still to be read.</summary>
    internal void Forget(Predicate<string> isGone)
    {
        foreach (var message in messages.FindAll(message => message.Place is { } place && isGone(place)))
        {
            message.Answer.OnCompleted();
            if (message.Args.IsQuestion)
            {
                message.End.OnNext(null);
            }
        }
    }

    private IEnumerator ShowAll()
    {
        while (!IsEmpty)
        {
            SolvaneSceneBase.ExpectMessage(true);
            var message = messages[0];
            if (!boxes.TryGetValue(message.Args.SceneName, out var known) || !known.IsAlive)
            {
                yield return Observable.FromRoutine(() => Load(message.Args.SceneName)).ToWait();
            }

            var shown = boxes[message.Args.SceneName];
            yield return shown.ComeAsync(message.Args).ToWait();
            box.Value = shown;

            // The click on another field that has called the message gave that field the keys afterwards.
            SolvaneSceneBase.TakeKeys();
            SolvaneSceneBase.ExpectMessage(false);
            var answer = shown.Answers.Select(static isOk => (bool?)isOk).Merge(message.End).Take(1).ToWait();
            yield return answer;
            box.Value = null;
            yield return shown.GoAsync().ToWait();
            messages.Remove(message);
            if (answer.Result is { } given)
            {
                message.Answer.OnNext(given);
            }

            try
            {
                message.Answer.OnCompleted();
            }
            catch (Exception error)
            {
                // Whoever heard the answer has failed. The other messages are still to be read.
                Logger.Exception(error);
            }
        }

        if (startsOver)
        {
            startsOver = false;
            startOver();
        }
    }

    /// <summary>A routine that begins with the load goes on in the frame in which the box is there, so that nobody sees it empty.</summary>
    private IEnumerator Load(string sceneName)
    {
        var load = SceneManager.LoadAsync(sceneName);
        if (!load.IsOver)
        {
            yield return load;
        }

        if (load.Error is { } damage)
        {
            TalmetSceneBase.ApplicationFailed?.Invoke(damage);
            throw damage;
        }

        var loaded = load.Scene!.Roots[0].GetComponentInChildren<OkCancelPopUpScene>(true)!;
        boxes[loaded.SceneName = sceneName] = loaded;
        loaded.Hide();
        yield return loaded.OnCompletedLoadLevel().ToWait();
    }

    /// <summary>The screen is free again.</summary>
    private void GiveWay()
    {
        isShowing = false;
        SolvaneSceneBase.ExpectMessage(false);
    }

    private sealed record Message(OkCancelPopUpSceneArgs Args, string? Place)
    {
        public AsyncSubject<bool> Answer { get; } = new();

        /// <summary>Ends it without the player: cancelled, or without an answer.</summary>
        public ReplaySubject<bool?> End { get; } = new(1);
    }
}
