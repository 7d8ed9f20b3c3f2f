/*
 * Loads scenes with those they require, registers them by name, and unloads them again. LoadScenes
 * and LoadScene call each other down the chain of RequiredScenes. A name is looked up first among
 * the loads in progress, then in Scenes, and only then does LoadFresh start a routine that ends in
 * TakeOver and ManageScene. Unloading takes a scene out of Scenes before the engine drops it, and
 * passes over what IsShown finds in CurrentScenes or in a navigation under way.
 */
using System.Collections;
using Talmet.Quorin.Components.UI;

namespace Talmet.Quorin.Scene;

public partial class NavigationService
{
    /// <summary>
    /// The outermost scenes have level 0, so levels 0 to 10 make 11 chained scenes and level 11
    /// throws. This also ends a cycle: if A requires B and B requires A, the level rises with each
    /// step until it reaches 11.
    /// </summary>
    private const int DeepestNesting = 10;

    /// <summary>
    /// Loads in progress by scene name. An entry goes when its load completes or fails, so a later
    /// request can start again.
    /// </summary>
    private readonly Dictionary<string, IObservable<TalmetSceneBase>> loads = [];

    /// <summary>
    /// Distinct is needed because a scene required by several others comes out of LoadScenes once
    /// for each of them.
    /// </summary>
    public IObservable<Unit> PreloadAsync(SceneArgsBase[] scenes) =>
        Suspended(LoadScenes(scenes, 0, []).Distinct().SelectMany(static scene => scene.OnPreloadScene().Select(_ => scene)))
            .Do(loaded => Array.ForEach(Array.FindAll(loaded, scene => !IsShown(scene.SceneName)), static scene => scene.Hide()))
            .ToUnit();

    /// <summary>
    /// The names are picked at the call, but the routine checks each again when its turn comes.
    /// </summary>
    public IObservable<Unit> UnloadAllAsync() => UnloadAsync([.. Scenes.Keys.Where(name => !IsShown(name))]);

    public IObservable<Unit> UnloadAsync(string[] sceneNames)
    {
        Logger.Log($"UnloadAsync: {string.Join(',', sceneNames)}");
        return Observable.FromRoutine(() => Unload(sceneNames));
    }

    /// <summary>Takes over a scene that has just been loaded, and hides it until a transition shows it.</summary>
    protected virtual void ManageScene(TalmetSceneBase scene, SceneArgsBase args)
    {
        (scene.NavigationManaged, scene.SceneName, scene.RawArg) = (true, args.SceneName, args.Arg);
        Scenes.Add(args.SceneName, scene);
        CaptureUniqueComponents();
        scene.Hide();
    }

    /// <summary>Loads scenes with all that they require, one after the other.</summary>
    /// <param name="names">Gets the names of all these scenes.</param>
    private IObservable<TalmetSceneBase> LoadScenes(IEnumerable<SceneArgsBase> scenes, int nestLevel, HashSet<string> names) =>
        scenes.Select(scene => Observable.Defer(() => nestLevel <= DeepestNesting
            ? LoadScene(scene, nestLevel, names)
            : throw new InvalidOperationException("Too many dependency of scenes. RequiredScenes chains must be under 11 chains."))).Concat();

    private IObservable<TalmetSceneBase> LoadScene(SceneArgsBase args, int nestLevel, HashSet<string> names)
    {
        names.Add(args.SceneName);
        // Asked before Scenes, because ManageScene registers a scene there while its
        // OnCompletedLoadLevel may still be running.
        if (loads.TryGetValue(args.SceneName, out var load))
        {
            // Once that load is over its entry is gone, so the second pass finds the scene in
            // Scenes and gives it this caller's argument.
            return load.SelectMany(_ => LoadScene(args, nestLevel, names));
        }

        if (Scenes.TryGetValue(args.SceneName, out var known) && known.IsAlive)
        {
            known.RawArg = args.Arg;
            // Here the required scenes come before the scene itself; after a fresh load they
            // follow it, since RequiredScenes can only be read from a loaded scene.
            return LoadScenes(known.RequiredScenes, nestLevel + 1, names).Concat(Observable.Return(known));
        }

        return LoadFresh(args).SelectMany(fresh => LoadScenes(fresh.RequiredScenes, nestLevel + 1, names).StartWith(fresh));
    }

    /// <summary>Runs to its end once begun, whoever still waits for it.</summary>
    private AsyncSubject<TalmetSceneBase> LoadFresh(SceneArgsBase args)
    {
        // A destroyed scene may still hold the name, and the Add in ManageScene would throw on a
        // duplicate key.
        Scenes.Remove(args.SceneName);
        var outcome = new AsyncSubject<TalmetSceneBase>();
        // Entered before the routine starts; if the load ended at once, its removal would
        // otherwise come too early and the entry would stay.
        loads.Add(args.SceneName, outcome);
        Observable.FromRoutine<TalmetSceneBase>((observer, _) => Load(args, observer))
            .SelectMany(static scene => scene.OnCompletedLoadLevel().Select(_ => scene))
            .Do(static _ => { }, _ => loads.Remove(args.SceneName), () => loads.Remove(args.SceneName))
            .Subscribe(outcome);
        return outcome;
    }

    private IEnumerator Load(SceneArgsBase args, IObserver<TalmetSceneBase> observer)
    {
        var load = SceneManager.LoadAsync(args.SceneName);
        if (!load.IsOver)
        {
            yield return load;
        }

        if (load.Scene is not { } loaded)
        {
            observer.OnError(load.Error!);
            yield break;
        }

        observer.OnNext(TakeOver(loaded, args));
    }

    /// <summary>A scene that can't be taken over is unloaded again, or it would lie over the screen for ever.</summary>
    private TalmetSceneBase TakeOver(Engine.Scene loaded, SceneArgsBase args)
    {
        try
        {
            var found = loaded.Roots.SelectMany(static root => root.GetComponentsInChildren<TalmetSceneBase>()).ToArray();
            var scene = found.Length switch
            {
                0 => throw new InvalidOperationException($"Scene[{args.SceneName}] does not have TalmetSceneBase component"),
                1 => found[0],
                _ => throw new InvalidOperationException(
                    $"Scene[{args.SceneName}] has multiple TalmetSceneBase component [{string.Join(',', found.Select(static scene => scene.Name))}]"),
            };
            // Inside the try, so that a failure here unloads the scene too.
            ManageScene(scene, args);
            return scene;
        }
        catch
        {
            SceneManager.Unload(loaded.Name);
            throw;
        }
    }

    private IEnumerator Unload(string[] sceneNames)
    {
        // Destroyed scenes must go first, or IsShown could still count them as shown.
        ForgetDestroyed();
        var isFirst = true;
        foreach (var name in sceneNames)
        {
            if (IsShown(name) || !Scenes.TryGetValue(name, out var scene))
            {
                Logger.Verbose($"Try to unload {(IsShown(name) ? "current" : "unmanaged")} scene:{name}");
                continue;
            }

            // Only scenes really unloaded are spaced by a frame; skipped names cost none.
            if (!isFirst)
            {
                yield return null;
            }

            isFirst = false;
            // The scene may have been destroyed during the waits since ForgetDestroyed ran.
            if (scene.IsAlive)
            {
                yield return scene.OnUnloadScene().ToWait();
            }

            // The player may have gone there meanwhile.
            if (!IsShown(name))
            {
                Unload(scene);
            }
        }
    }

    private void Unload(TalmetSceneBase scene)
    {
        Scenes.Remove(scene.SceneName);
        try
        {
            Array.ForEach(scene.Alive()?.GetComponentsInChildren<UIElement>(true) ?? [], static element => element.Dispose());
        }
        catch (Exception exception)
        {
            // Logged and not rethrown, so that the engine still unloads a scene that Scenes no
            // longer knows.
            Logger.Exception(exception, scene);
        }

        SceneManager.Unload(scene.SceneName);
        Logger.Verbose($"Unload scene:{scene.SceneName}");
    }

    private void ForgetDestroyed()
    {
        CurrentScenes.RemoveAll(static entry => !entry.Scene.IsAlive);
        // Copied to an array first, because the loop removes from the dictionary it reads.
        foreach (var (name, _) in Scenes.Where(static entry => !entry.Value.IsAlive).ToArray())
        {
            Scenes.Remove(name);
        }
    }

    /// <summary>Whether the scene is shown or about to be.</summary>
    private bool IsShown(string name) =>
        CurrentScenes.Exists(entry => entry.Scene.SceneName == name) || underWay.Exists(move => !move.IsOvertaken && move.SceneNames.Contains(name));
}
