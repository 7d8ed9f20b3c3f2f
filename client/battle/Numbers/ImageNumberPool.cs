/*
 * Makes a fixed number of ImageNumber copies, spread over frames, and lends them out in the order
 * in which they came back. New copies go through Return like used ones, so all that wait are
 * inactive children of the pool at its origin. The pool doesn't take back a number by itself when
 * its effect ends: whoever receives endEffect has to call Return.
 */
using System.Collections;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>The numbers of a battle, all made before it begins. It never grows.</summary>
public sealed class ImageNumberPool : TalmetBehaviour
{
    private readonly Queue<ImageNumber> queue = new();

    [Stored]
    private ImageNumber _imageNumberTemplate = null!;

    [Stored]
    public int PoolSize { get; set; } = 32;

    [Stored]
    public int InstantiatePerFrame { get; set; } = 3;

    /// <param name="endEffect">Told of each number that has gone.</param>
    public IObservable<Unit> InitializeAsync(Action<ImageNumber> endEffect) => Observable.FromRoutine(() => InitializeRoutine(endEffect));

    /// <summary>None while all are in use.</summary>
    public ImageNumber? Rent()
    {
        // The queue is also empty before the first copies are made, so callers have to cope with
        // null then too.
        if (!queue.TryDequeue(out var instance))
        {
            return null;
        }

        instance.SceneObject.SetActive(true);
        return instance;
    }

    public void Return(ImageNumber instance)
    {
        instance.Transform.SetParent(Transform, keepWorldPlace: false);
        instance.Transform.LocalPosition = Vector3.Zero;
        queue.Enqueue(instance);
        instance.SceneObject.SetActive(false);
    }

    protected override void Dispose(bool disposing)
    {
        while (queue.TryDequeue(out var instance))
        {
            instance.EndEffect = null;
        }

        base.Dispose(disposing);
    }

    private IEnumerator InitializeRoutine(Action<ImageNumber> endEffect)
    {
        // IsAlive is checked again after each pause, so the making stops if the pool goes away
        // meanwhile.
        for (var made = 1; made <= PoolSize && IsAlive; made++)
        {
            var instance = _imageNumberTemplate.SceneObject.Copy(Transform).GetComponent<ImageNumber>()!;
            instance.EndEffect = endEffect;
            Return(instance);
            // With 32 copies and 3 per frame it pauses after 3, 6 and so on up to 30. The lower
            // bound of 1 keeps a setting of 0 from dividing by zero.
            if (made % Math.Max(1, InstantiatePerFrame) == 0)
            {
                yield return null;
            }
        }
    }
}
