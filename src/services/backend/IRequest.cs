namespace Hexhold.Services;

/// <summary>A request to the backend, which is answered with a <typeparamref name="TResult"/>.</summary>
public interface IRequest<TResult>;
