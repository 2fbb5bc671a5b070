namespace Hexhold.Tutoring;

/// <summary>Something that a lesson points at: an element of the interface, or a patch of screen over a thing in the world.</summary>
internal sealed record TutorTarget
{
    private TutorTarget(string marker) => Marker = Source = marker;

    /// <summary>The marker of its rectangle.</summary>
    public string Marker { get; }

    /// <summary>The marker of the thing itself, which must be shown.</summary>
    public string Source { get; private init; }

    /// <summary>Adds to a step whatever keeps <see cref="Marker"/> in place.</summary>
    public Action<RectObject>? Install { get; private init; }

    /// <summary>With a camera, clicks count on the thing's collider as that camera sees it, and not on the patch.</summary>
    public CameraSelector? ColliderCamera { get; private init; }

    public bool IsRound { get; init; }

    /// <summary>An element that carries a marker of its own.</summary>
    public static TutorTarget Marked(string marker) => new(marker);

    /// <summary>The first button of that name inside a marked screen, each time the screen opens.</summary>
    public static TutorTarget Button(string screen, string button)
    {
        var marker = $"{screen}.{button}";
        return new(marker)
        {
            Install = step =>
            {
                var finder = step.Add(
                    new CreateMarkerForChildButton
                    {
                        FindMarker = screen,
                        CheckButtonName = button,
                        MarkerForButton = marker,
                    }
                );
                step.Add(
                    new TutorMarkerDependent
                    {
                        MarkerName = marker,
                        MarkerState = MarkerStateTypes.DoesntExistOrInactive,
                        CheckEveryUpdate = true,
                        OnConditionIsTrue = finder.ResetState,
                    }
                );
            },
        };
    }

    /// <summary>An oval of so many pixels over a marked thing in the world, or that many units above it.</summary>
    public static TutorTarget Spot(
        string source,
        float width,
        float height,
        float lift = 0,
        CameraSelector? colliderCamera = null
    )
    {
        var marker = $"{source}.Spot";
        return new(marker)
        {
            Source = source,
            IsRound = true,
            ColliderCamera = colliderCamera,
            Install = step =>
            {
                var spot = step.AddRect(marker).Sized(width, height);
                spot.Add(new MarkedObject { UniqueName = marker });
                spot.Add(
                    new TutorMarkerFollower
                    {
                        _markedObject = source,
                        _positionOffset = Vector3.UnitY * lift,
                        _resolveViaScreenSpace = true,
                        _sourceCamera = colliderCamera ?? new(),
                    }
                );
            },
        };
    }

    /// <summary>Whether the player can get at it: it is shown, and in the front window if one is open.</summary>
    public bool IsWithinReach(PopupBase? frontWindow) =>
        TutorHelper.FindMarked(Source) is { IsActive: true } thing
        && thing.GetInParent<PopupBase>() is var window and not { IsClosing: true }
        && (frontWindow is null || window == frontWindow);
}
