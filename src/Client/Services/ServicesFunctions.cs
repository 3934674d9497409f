namespace OrbekServices;

// Everything that crosses between the game and the library is a machine word: pointers, numbers, truth values and the
// addresses of UTF-8 texts. A function without a result leaves a word that nobody reads.
internal delegate nint ServicesFunction0();

internal delegate nint ServicesFunction1(nint a);

internal delegate nint ServicesFunction2(nint a, nint b);

internal delegate nint ServicesFunction3(nint a, nint b, nint c);

internal delegate nint ServicesFunction11(
    nint a, nint b, nint c, nint d, nint e, nint f, nint g, nint h, nint i, nint j, nint k);
