namespace Hexhold.Engine;

/// <summary>The vocabulary of layouts: add an element, then chain where it goes.</summary>
public static class Compose
{
    extension(Entity parent)
    {
        /// <summary>Adds an empty rectangle of 100 by 100 in the middle.</summary>
        public RectObject AddRect(string name) => parent.Node.AddChild(new RectObject(name));

        /// <summary>Adds a picture at its own size; one with a border is sliced.</summary>
        public Image AddImage(string name, string sprite) => parent.AddImage(name, Sprites.Get(sprite));

        /// <summary>Adds a picture; without a sprite, a plain rectangle.</summary>
        public Image AddImage(string name, Sprite? sprite = null)
        {
            var image = parent
                .AddRect(name)
                .Add(
                    new Image
                    {
                        Sprite = sprite,
                        Type = sprite?.HasBorder == true ? ImageType.Sliced : ImageType.Simple,
                    }
                );
            image.SetNativeSize();
            return image;
        }

        /// <summary>Adds a text. Until it is given a size its box is a point, which sets no limit.</summary>
        public Label AddLabel(string name, string text, float size) =>
            parent.AddRect(name).Sized(0, 0).Add(new Label { Text = text, FontSize = size });
    }

    extension<T>(T element)
        where T : Entity
    {
        /// <summary>Sets the offset from the anchors.</summary>
        public T At(float x, float y) => element.At(new Vector2(x, y));

        /// <inheritdoc cref="At{T}(T, float, float)"/>
        public T At(Vector2 offset)
        {
            if (element.Node is RectObject rect)
                rect.AnchoredPosition = offset;
            else
                element.Node.LocalPosition = offset.ToVector3();
            return element;
        }

        public T Sized(float width, float height) => element.Sized(new Vector2(width, height));

        public T Sized(Vector2 size)
        {
            RectOf(element).SizeDelta = size;
            return element;
        }

        /// <summary>Puts anchors and pivot at one place, so that offsets count from that edge or corner.</summary>
        public T Anchor(Align place)
        {
            var rect = RectOf(element);
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = place.Share;
            return element;
        }

        /// <summary>Sets the pivot, as shares of the size.</summary>
        public T Pivoted(float x, float y)
        {
            RectOf(element).Pivot = new Vector2(x, y);
            return element;
        }

        /// <summary>Fills the parent, less a margin.</summary>
        public T Stretch(float margin = 0) => element.Stretch(margin, margin, margin, margin);

        /// <summary>Fills the parent, less a margin on each side.</summary>
        public T Stretch(float left, float top, float right, float bottom)
        {
            var rect = RectOf(element);
            (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
            rect.OffsetMin = new Vector2(left, bottom);
            rect.OffsetMax = new Vector2(-right, -top);
            return element;
        }

        /// <summary>Starts inactive.</summary>
        public T Hidden()
        {
            element.Node.SetActive(false);
            return element;
        }
    }

    private static RectObject RectOf(Entity element) => (RectObject)element.Node;
}
